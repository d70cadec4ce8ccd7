#pragma once

#include "engine/nodes/Scene.h"

#include <vector>

// The root and all shown nodes with a layer of their own, back to front. Each is drawn and touched with everything
// below it that has no own layer.
std::vector<Node*> FindLayers(Scene& scene);
// The same into a list that keeps its memory from frame to frame.
void FindLayers(Scene& scene, std::vector<Node*>& layers);
