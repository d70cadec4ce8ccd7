#pragma once

#include "engine/nodes/Scene.h"

#include <vector>

// The root and all shown nodes with a layer of their own, back to front. Each is drawn and touched with everything
// below it that has no own layer.
std::vector<Node*> FindLayers(Scene& scene);
