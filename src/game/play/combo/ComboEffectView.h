#pragma once

#include "engine/nodes/Component.h"

// The place for a glow over the whole screen that grows with the words in a row. The game is calm: it hears of every
// step and shows none.
class ComboEffectView : public Component
{
public:
    void PlayEffect(int /*comboStep*/) {}
    void StopEffect(bool /*isLevelComplete*/) {}
};
