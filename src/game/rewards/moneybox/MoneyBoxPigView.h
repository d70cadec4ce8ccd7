#pragma once

#include "engine/nodes/Component.h"

#include <string>

class Image;
struct Place;

// The puffer fish of one tier, in a square of any size.
class MoneyBoxPigView : public Component
{
public:
    static MoneyBoxPigView& Build(Node& parent, const Place& place);

    void Setup(const std::string& id, bool isDecorationEnabled, bool isStandEnabled);

private:
    Ref<Image> _standImage;
    Ref<Image> _standDecorationImage;
    Ref<Image> _pigImage;
    Ref<Image> _decorationImage;
};
