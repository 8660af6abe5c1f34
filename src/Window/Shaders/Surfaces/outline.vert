#version 330
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;

uniform vec4 place[3];
uniform mat4 lens;
uniform float width = 0.08;

out vec3 seenPosition;
out vec3 seenNormal;

// A skin around the thing: what stands out beyond its edge becomes the line.
void main()
{
    vec4 local = vec4(position, 1.0);
    seenNormal = normalize(vec3(dot(place[0].xyz, normal), dot(place[1].xyz, normal), dot(place[2].xyz, normal)));
    seenPosition = vec3(dot(place[0], local), dot(place[1], local), dot(place[2], local)) + seenNormal * width;
    gl_Position = vec4(seenPosition, 1.0) * lens;
}
