#pragma once

#include "engine/tweens/Tween.h"

// Fades one image out and the other in. The first is deactivated at the end, so each needs a node of its own.
Tween DoCrossFadeImage(Image& from, Image& to, float duration, Ease ease);

// Show and hide something as softly as the screen gets dark and bright around a tip. Both can be called at any time.
Tween FadeIn(Node& node);
// Touches pass through at once. At the end, the node is inactive. Returns an empty tween for a node that is not shown.
Tween FadeOut(Node& node);
