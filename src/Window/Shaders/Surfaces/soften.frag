#version 330
in vec2 at;
uniform sampler2D picture;
uniform vec2 texel;
out vec4 result;

// A bell over nine texels; the places between two texels take both at once.
void main()
{
    result = texture(picture, at) * 0.227027
        + (texture(picture, at + texel * 1.384615) + texture(picture, at - texel * 1.384615)) * 0.316216
        + (texture(picture, at + texel * 3.230769) + texture(picture, at - texel * 3.230769)) * 0.070270;
}
