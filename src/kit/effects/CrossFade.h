#pragma once

#include "engine/tweens/Tween.h"

// Fades one image out and the other in. The first is deactivated at the end, so each needs a node of its own.
Tween DoCrossFadeImage(Image& from, Image& to, float duration, Ease ease);
