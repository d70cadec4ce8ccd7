#pragma once

#include "base/objects/Object.h"

class Node;

// The money box on the menu and on the final screen.
class MoneyBoxGameView : public Object
{
public:
    bool IsEnable() const { return false; }
    // Where coins fly to, or null while the box is not enabled.
    Node* PigTransform() const { return nullptr; }
    void UpdateCoins(int) {}

    void EnableViewInteraction() {}
    void DisableViewInteraction() {}
};
