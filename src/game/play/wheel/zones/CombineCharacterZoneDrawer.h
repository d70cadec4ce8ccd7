#pragma once

#include "engine/nodes/Component.h"
#include "game/play/wheel/zones/WordWheelConfig.h"

#include <vector>

// Draws the touch zones of the letters, for developers who adjust the wheel.
class CombineCharacterZoneDrawer : public Component
{
public:
    static CombineCharacterZoneDrawer& Build(Node& parent);

    // The letters' places are counted from the middle of the wheel.
    void Show(const CombineCharacterData& data, std::vector<Vec2> letters);
    void Hide() { GetNode().SetActive(false); }

    void Draw(Canvas& canvas) override;

private:
    CombineCharacterData _data;
    std::vector<Vec2> _letters;
};
