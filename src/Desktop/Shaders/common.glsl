// Stands before every shader. The game sets these through the renderer's shared values; the renderer itself sets `camera` and `air`.
uniform mat4 camera;           // from the world to the screen
uniform float air;             // 1 in the world, 0 in pictures drawn aside, which have neither haze nor clouds
uniform vec4 _LightSource;     // the direction in which the light travels
uniform float time;
uniform vec4 haze;             // colour and strength
uniform vec2 hazeRange;        // where it begins and where it is full: distances behind the focus
uniform vec3 focus;

// Drifting cloud shadows made of three parabola waves: cheap enough for every vertex, so that no pixel pays for them.
float hump(float x) {
    x = fract(x);
    return 4.0 * x * (1.0 - x);
}

float cloud(vec2 at) {
    at = at * 0.0065 + time * vec2(0.006, 0.0035);
    float cover = hump(at.x + 0.35 * hump(at.y * 1.3)) + hump(at.y * 1.7 - at.x * 0.8);
    return 1.0 - air * 0.15 * smoothstep(1.4, 1.75, cover);
}

float fog(vec3 point) {
    return air * haze.a * smoothstep(hazeRange.x, hazeRange.y, point.x - focus.x);
}
