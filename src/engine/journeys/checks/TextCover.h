#pragma once

#include "engine/nodes/Component.h"

// Marks an opaque card that is meant to cover other texts, so that the check of texts does not report it.
class TextCover : public Component
{
};
