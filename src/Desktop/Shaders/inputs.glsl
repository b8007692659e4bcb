// Stands before every vertex shader. PLACED is set for meshes that are drawn at places of their own.
layout(location = 0) in vec3 point;
layout(location = 1) in vec4 extra;
layout(location = 2) in vec4 color;
layout(location = 3) in vec4 tint;
#ifdef PLACED
layout(location = 4) in mat4 place;
vec3 inWorld(vec3 at) { return (place * vec4(at, 1.0)).xyz; }
vec3 turned(vec3 normal) { return normalize(mat3(place) * normal); }
#else
vec3 inWorld(vec3 at) { return at; }
vec3 turned(vec3 normal) { return normal; }
#endif
