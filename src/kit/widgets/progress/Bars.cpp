#include "kit/widgets/progress/Bars.h"

#include <array>

namespace
{
constexpr std::array FillNames{"panels/fill-kelp", "panels/fill-sun", "panels/fill-violet"};
}

Tween ProgressBar::AnimateTo(float value, float seconds)
{
    return Tween::Value(_fill.Get(), &Image::Fill, value, seconds, &Image::SetFill);
}

void ProgressBar::SetKind(BarKind kind)
{
    _fill->SetPicture(FillNames.at(size_t(kind)));
}

void ProgressBar::SetColors(Color background, Color progress)
{
    constexpr float pillHeight = 64;
    for (const auto& [part, color] : {std::pair{Find<Image>(), background}, {_fill.Get(), progress}})
    {
        part->SetPicture("panels/plain-pill");
        part->SetCornerScale(part->GetNode().Size().Y / pillHeight);
        part->SetColor(color);
    }
}

ProgressBar& AddProgressBar(Node& parent, const Place& place, BarKind kind, BarBackground background)
{
    const float scale = place.SizeDelta.Y / 40;
    const float edge = 4 * scale;
    Image& track = AddImage(parent, place, background == BarBackground::Light ? "panels/track" : "panels/track-deep");
    track.SetCornerScale(scale);
    track.GetNode().SetName("Bar");
    Image& fill = AddImage(track.GetNode(), Place::Fill(edge, edge, edge, edge), FillNames.at(size_t(kind)));
    fill.SetCornerScale(scale);
    return track.GetNode().Add<ProgressBar>(fill);
}
