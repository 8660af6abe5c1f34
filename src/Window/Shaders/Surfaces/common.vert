#version 330
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 uv;
layout(location = 3) in vec4 tint;

uniform vec4 place[3]; // from the mesh's space to the eye's
uniform mat4 lens;
uniform vec4 tiling = vec4(1, 1, 0, 0);

out vec3 seenPosition;
out vec3 seenNormal;
out vec2 seenUv;
out vec4 seenTint;

void main()
{
    vec4 local = vec4(position, 1.0);
    seenPosition = vec3(dot(place[0], local), dot(place[1], local), dot(place[2], local));
    vec3 x = place[0].xyz, y = place[1].xyz, z = place[2].xyz;
    // Stretched things keep upright normals this way, mirrored ones as well.
    vec3 yz = cross(y, z);
    seenNormal = vec3(dot(yz, normal), dot(cross(z, x), normal), dot(cross(x, y), normal)) * sign(dot(x, yz));
    seenUv = uv * tiling.xy + tiling.zw;
    seenTint = tint;
    gl_Position = vec4(seenPosition, 1.0) * lens;
}
