#pragma once

#include "engine/nodes/Component.h"

class HouseAds;
class Image;
class Label;

// The banner at the lower edge. Nothing in it is animated, not even a change of its card.
class HouseBanner : public Component
{
public:
    static HouseBanner& Build(Node& parent);
    void Construct(HouseAds& ads);

private:
    void Show(const std::string& card);

    Ref<Image> _picture;
    Ref<Label> _title;
};
