#pragma once

#include "engine/nodes/Component.h"

// Marks an opaque card that is meant to lie over other texts, so that the check of texts lets it.
class TextCover : public Component
{
};
