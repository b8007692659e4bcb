// Softens the steps of slanted edges: where the brightness jumps it blends along the edge. One pass, seven samples.
in vec2 corner;
out vec4 pixel;

uniform sampler2D picture;
uniform vec2 size;             // of one pixel

float brightness(float x, float y) {
    return dot(texture(picture, corner + size * vec2(x, y)).rgb, vec3(0.3, 0.59, 0.11));
}

void main() {
    float a = brightness(-0.5, -0.5), b = brightness(0.5, -0.5), c = brightness(-0.5, 0.5), d = brightness(0.5, 0.5);
    float jump = max(max(a, b), max(c, d)) - min(min(a, b), min(c, d));
    vec2 along = vec2((c + d) - (a + b), (a + c) - (b + d));
    along = clamp(along / (min(abs(along.x), abs(along.y)) + 0.03), -2.0, 2.0) * size * 0.33;
    vec3 soft = 0.5 * (texture(picture, corner + along).rgb + texture(picture, corner - along).rgb);
    pixel = vec4(jump > 0.04 ? soft : texture(picture, corner).rgb, 1.0);
}
