#pragma once

#include "engine/nodes/Component.h"

class HouseAds;
class Image;
class Label;

// The still strip at the lower edge. It never moves, also not when its card changes.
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
