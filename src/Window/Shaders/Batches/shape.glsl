in vec2 seenUv;
in vec4 seenTint;
uniform sampler2D picture;
out vec4 result;

#ifdef SHAPED
in vec2 onShape;
uniform sampler2D shape;
uniform vec4 shapeArea;
#endif

// The picture in its tint, cut by the picture of a mask if there is one.
vec4 seen()
{
    vec4 color = texture(picture, seenUv) * seenTint;
#ifdef SHAPED
    vec2 inside = step(0.0, onShape) * step(onShape, vec2(1.0));
    color *= texture(shape, shapeArea.xy + clamp(onShape, 0.0, 1.0) * shapeArea.zw).a * inside.x * inside.y;
#endif
    return color;
}
