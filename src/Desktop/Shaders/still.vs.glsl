// Everything that stands still: the light is already in the colour. Alpha: how far the wind moves the vertex.
out vec3 shade;

void main() {
    vec3 at = inWorld(point);
    shade = mix(color.rgb * mix(1.0, cloud(at.xz), 0.6), haze.rgb, fog(at));
    at.x += color.a * 0.14 * (hump(time * 0.25 + at.x * 0.11 + at.z * 0.07) - 0.5);
    gl_Position = camera * vec4(at, 1.0);
}
