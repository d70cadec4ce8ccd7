#pragma once

#include "engine/nodes/Component.h"

// Reserved for a glow over the whole screen that grows with the words in a row. To keep the game calm it shows nothing,
// although it is called at every step.
class ComboEffectView : public Component
{
public:
    void PlayEffect(int /*comboStep*/) {}
    void StopEffect(bool /*isLevelComplete*/) {}
};
