// The land and the sea between. Colour: height of mountains, noise, water, prop id / 1000.
// Extra: sunlight left by hills, sky left by slopes and woods, depth of the water.
out vec3 at;
out vec4 kind;
out vec4 light;                // sun, sky, haze, depth of the water
#ifdef REALMS
out vec4 realm;                // colour of the owner and its strength
#endif

void main() {
    at = inWorld(point);
    kind = color;
    light = vec4(cloud(at.xz) * extra.x, extra.y, fog(at), extra.z);
#ifdef REALMS
    realm = tint;
#endif
    gl_Position = camera * vec4(at, 1.0);
}
