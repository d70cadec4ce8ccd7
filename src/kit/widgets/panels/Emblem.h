#pragma once

#include "engine/drawing/pictures/Image.h"

#include <string>

// Adds the picture of a dialog that shows a single sign, in shallow water between plants. top is its distance from the
// upper edge of the panel. Returns the image of the sign.
Image& AddEmblem(Node& panel, float top, float height, std::string sign);
