out vec2 corner;

void main() {
    corner = point.xy * 0.5 + 0.5;
    gl_Position = vec4(point.xy, 0.0, 1.0);
}
