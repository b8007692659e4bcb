// Single models with places of their own, lit here. Extra: the normal, and how far the wind moves the vertex.
uniform vec4 _MainColor;       // colour of the team, for vertices with alpha 0
out vec3 shade;

const vec3 SUN = vec3(0.80, 0.744, 0.624), SKY = vec3(0.46, 0.53, 0.60), EARTH = vec3(0.50, 0.44, 0.43);

void main() {
    vec3 at = inWorld(point), normal = turned(extra.xyz);
    at.xz += extra.w * 0.1 * vec2(sin(time * 3.0 + at.x), cos(time * 2.6 + at.z));
    vec3 light = SUN * max(dot(normal, -_LightSource.xyz), 0.0) + mix(EARTH, SKY, 0.5 + 0.5 * normal.y);
    shade = mix(mix(_MainColor.rgb * color.rgb, color.rgb, color.a) * light, haze.rgb, fog(at));
    gl_Position = camera * vec4(at, 1.0);
}
