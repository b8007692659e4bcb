// Colour with opacity: shadows, borders, paths, hexagons, domes.
uniform vec4 _MainColor;
#ifdef DOME
uniform vec4 _ColorTop;
#endif
out vec4 shade;

void main() {
    vec3 at = inWorld(point);
    shade = color * _MainColor;
#ifdef DOME
    shade *= _ColorTop;
#endif
    shade.a *= 1.0 - fog(at);
    gl_Position = camera * vec4(at, 1.0);
}
