// One source, three programs, since a software renderer runs both sides of every `if`:
// WATER is open water, LAND is flat land, neither is shores and mountains.
in vec3 at;
in vec4 kind;
in vec4 light;
#ifdef REALMS
in vec4 realm;
#endif
out vec4 pixel;

uniform sampler2D noise;       // red broad, green middle, blue fine
uniform vec3 cGrass, cLight, cForest, cField, cBeach, cFoot, cRock, cSnow, cShallow, cFoam;
uniform float snowFrom, bright;
uniform float glint;           // fades with distance, or the sea turns grainy

const vec3 DEEP = vec3(0.13, 0.42, 0.58);
const vec3 SUN = vec3(0.62, 0.577, 0.484), SUN_ON_ROCK = vec3(0.85, 0.79, 0.66), SKY = vec3(0.42, 0.48, 0.54);

#ifndef LAND
vec3 water(vec4 broad, vec4 fine, float wet) {
    float drift = time * 0.05;
    float ripple = texture(noise, at.xz * vec2(0.15, 0.075) + vec2(drift, drift * 0.6)).g + fine.b;
    float depth = clamp(light.w * 1.1 + (broad.r - 0.5) * 0.3, 0.0, 1.0);
    vec3 c = mix(cShallow, DEEP, depth) * (0.95 + 0.08 * smoothstep(0.98, 1.06, ripple));
    c += glint * vec3(0.22, 0.25, 0.23) * smoothstep(1.30, 1.36, ripple);
#ifndef WATER
    // Bands of foam run up the beach.
    float line = wet - 0.5, wave = fract(line * 5.0 + time * 0.16 + broad.g * 1.5);
    float foam = smoothstep(0.05, 0.02, line) + step(0.78, wave) * smoothstep(0.30, 0.08, line) * step(0.34, fine.b);
    c = mix(c, cFoam, min(foam, 1.0) * 0.85);
#endif
    return c * (0.86 + 0.16 * light.x);
}
#endif

#ifndef WATER
vec3 land(vec4 broad, vec4 fine, float wet) {
    float prop = kind.a * 1000.0 + (fine.r - 0.5) * 90.0;
    float tone = broad.r * 0.65 + fine.g * 0.35 + kind.g * 0.15;
    vec3 grass = mix(cGrass, cLight, smoothstep(0.50, 0.56, tone) * 0.55 + smoothstep(0.62, 0.66, tone) * 0.45);
    vec3 c = mix(mix(cForest, grass, smoothstep(150.0, 250.0, prop)), cField, smoothstep(590.0, 700.0, prop));
#ifdef REALMS
    c = mix(c, realm.rgb, realm.a);
#endif
    vec3 shine = SUN * light.x + SKY * light.y;
#ifndef LAND
    c = mix(c, cBeach * (0.97 + 0.06 * fine.b), smoothstep(0.17, 0.23, wet)) * (1.0 - 0.16 * smoothstep(0.42, 0.5, wet));
    float height = kind.r + (fine.g - 0.5) * 0.12;
    // The slope of the picture itself gives flat facets without normals in the mesh.
    vec3 normal = normalize(cross(dFdx(at), dFdy(at)));
    normal *= sign(normal.y);
    vec3 rock = mix(cFoot, cRock, smoothstep(0.25, 0.5, height));
    rock = mix(rock, cSnow, smoothstep(snowFrom - 0.03, snowFrom + 0.03, height + (normal.y - 0.7) * 0.35));
    float mountain = smoothstep(0.08, 0.2, height);
    c = mix(c, rock, mountain);
    shine = mix(shine, SUN_ON_ROCK * max(dot(normal, -_LightSource.xyz), 0.0) * light.x + SKY * light.y, mountain);
#endif
    return c * shine * bright;
}
#endif

void main() {
    vec4 broad = texture(noise, at.xz * 0.021), fine = texture(noise, at.zx * 0.13);
    float wet = kind.b + (fine.g - 0.5) * 0.34;
#if defined(WATER)
    vec3 c = water(broad, fine, wet);
#elif defined(LAND)
    vec3 c = land(broad, fine, wet);
#else
    vec3 c = wet > 0.5 ? water(broad, fine, wet) : land(broad, fine, wet);
#endif
    pixel = vec4(mix(c, haze.rgb, light.z), 1.0);
}
