#version 330
#include Batches/shape

void main() { result = vec4(seen().rgb, 0.0); }
