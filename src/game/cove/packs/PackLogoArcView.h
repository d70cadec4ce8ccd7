#pragma once

#include "engine/nodes/Component.h"

#include <string>

// A pack on the player's path: in colour once it is reached, pale and with a lock before.
class PackLogoArcView : public Component
{
public:
    static PackLogoArcView& Build(Node& parent, const std::string& icon);

    void SetLocked(bool isLocked)
    {
        _locked->SetActive(isLocked);
        _unlocked->SetActive(!isLocked);
    }

private:
    Ref<Node> _locked;
    Ref<Node> _unlocked;
};
