#version 330
#include Batches/shape

void main() { result = seen(); }
