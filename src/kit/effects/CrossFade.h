#pragma once

#include "engine/tweens/Tween.h"

// One image appears while the other one fades; that one is switched off at the end. Each has a node of its own.
Tween DoCrossFadeImage(Image& from, Image& to, float duration, Ease ease);
