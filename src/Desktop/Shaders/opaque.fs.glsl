// Of all shaders that have no .fs.glsl of their own.
in vec3 shade;
out vec4 pixel;

void main() {
    pixel = vec4(shade, 1.0);
}
