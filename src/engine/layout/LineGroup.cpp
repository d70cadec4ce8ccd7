#include "engine/layout/LineGroup.h"

#include "engine/layout/LayoutElement.h"

void LineGroup::SetSettings(const LineSettings& settings)
{
    _settings = settings;
    GetNode().RequestArrange();
}

void LineGroup::OnArrange()
{
    const Insets& margins = _settings.Margins;
    const std::vector<Node*> items = Items();
    std::vector<float> shares;
    float allShares = 0;
    Vec2 needed;
    for (Node* item : items)
    {
        Vec2 size = SizeOf(*item);
        Along(needed) += Along(size) + (item == items.front() ? 0 : _settings.Spacing);
        Across(needed) = std::max(Across(needed), Across(size));
        const auto* element = item->Find<LayoutElement>();
        shares.push_back(element ? element->GetOptions().Share : 0);
        allShares += shares.back();
    }
    Fit(needed + Vec2{margins.Left + margins.Right, margins.Top + margins.Bottom});

    const Vec2 room = GetNode().Size() - Vec2{margins.Left + margins.Right, margins.Top + margins.Bottom};
    Vec2 free = room - needed;
    const float growth = allShares > 0 ? std::max(0.f, Along(free)) / allShares : 0;
    if (growth > 0)
        Along(free) = 0;
    Vec2 corner = Vec2{margins.Left, margins.Top} + free * _settings.Align;
    float gap = _settings.Spacing;
    if (_settings.SpreadsEvenly)
    {
        Vec2 start{margins.Left, margins.Top};
        const float share = std::max(0.f, Along(free)) / float(items.size() + 1);
        Along(corner) = Along(start) + share;
        gap += share;
    }
    for (size_t i = 0; i < items.size(); ++i)
    {
        Vec2 size = SizeOf(*items[i]);
        Vec2 whole = room;
        Along(size) += growth * shares[i];
        if (_settings.FillsAcross)
            Across(size) = Across(whole);
        Vec2 start{margins.Left, margins.Top};
        Vec2 align = _settings.Align;
        Across(corner) = Across(start) + (Across(whole) - Across(size)) * Across(align);
        PlaceItem(*items[i], corner, size);
        Along(corner) += Along(size) + gap;
    }
}

void LineGroup::Fit(Vec2 needed)
{
    const Vec2 size = GetNode().Size();
    GetNode().SetSize({_settings.FitsWidth ? needed.X : size.X, _settings.FitsHeight ? needed.Y : size.Y});
}
