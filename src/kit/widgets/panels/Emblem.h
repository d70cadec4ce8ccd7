#pragma once

#include "engine/drawing/pictures/Image.h"

#include <string>

// The picture of a dialog that has only one sign to show: the sign in shallow water, between plants. It begins that
// far below the panel's upper edge. Answers the sign.
Image& AddEmblem(Node& panel, float top, float height, std::string sign);
