#include common

in vec3 seenPosition;
in vec3 seenNormal;
in vec2 seenUv;
in vec4 seenTint;

uniform vec4 color = vec4(1, 1, 1, 1);
uniform vec3 glow = vec3(0, 0, 0);
uniform sampler2D picture;

uniform vec3 toLight;
uniform vec3 lightColor;
uniform vec3 up;
uniform vec3 skyColor;
uniform vec3 groundColor;
uniform mat4 toShadow;
uniform float shadowStrength;
uniform sampler2D shadowMap;

out vec4 result;

// How much of the key light arrives: 1 in the open.
float lightHere()
{
    if (shadowStrength <= 0.0)
        return 1.0;
    vec3 at = (vec4(seenPosition, 1.0) * toShadow).xyz;
    vec2 depths = texture(shadowMap, at.xy).xy;
    float behind = min(at.z, 1.0) - depths.x - 0.002;
    float spread = max(depths.y - depths.x * depths.x, 0.00001);
    float passing = behind <= 0.0 ? 1.0 : spread / (spread + behind * behind);
    // The faint rest is light that leaks where shadows lie over each other.
    return 1.0 - shadowStrength * (1.0 - smoothstep(0.25, 1.0, passing));
}

// The soft light that comes from a direction: a pale sky over a darker ground.
vec3 skyLight(vec3 direction, float softness)
{
    return mix(groundColor, skyColor, smoothstep(-softness, softness, dot(direction, up)));
}

float lamp(vec3 direction, float roughness)
{
    return smoothstep(0.94 - roughness * 0.5, 0.97 + roughness * 0.03, dot(direction, toLight));
}

// A photographer's room, as polished things mirror it: sky, ground, a round lamp and a long window.
vec3 room(vec3 direction, float roughness)
{
    vec3 light = skyLight(direction, 0.25 + roughness) * 0.7;
    light += lightColor * lamp(direction, roughness) * 2.5;
    vec3 side = normalize(cross(toLight, up));
    float strip = abs(dot(direction, side) - 0.55);
    light += skyColor * 0.6 * (1.0 - smoothstep(0.05, 0.12 + roughness * 0.5, strip)) * smoothstep(-0.2, 0.3, dot(direction, up));
    return light;
}
