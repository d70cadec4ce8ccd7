#include "game/daily/level/DailyLevelProgressElements.h"

#include "engine/drawing/pictures/Image.h"
#include "engine/tweens/Tweens.h"
#include "game/daily/CalendarMonthInfo.h"
#include "kit/widgets/Shapes.h"

DailyLevelProgressElements& DailyLevelProgressElements::Build(Node& ring, float offsetFromCenter, float size)
{
    Node& node = ring.AddNode("Stars");
    auto& elements = node.Add<DailyLevelProgressElements>();
    elements._offsetFromCenter = offsetFromCenter;
    for (int i = 0; i < DailyLevelConstants::MaxLevelStarsCount; ++i)
        elements._progressImages.emplace_back(AddImage(node, Place::Center({size, size}), "icons/star-empty"));
    return elements;
}

void DailyLevelProgressElements::SetElementsCount(int count)
{
    _count = std::clamp(count, 1, int(_progressImages.size()));
    for (int i = 0; const auto& image : _progressImages)
    {
        const float angle = float(++i) * 2 * 3.14159265f / float(_count);
        image->GetNode().SetActive(i <= _count);
        image->GetNode().SetPosition(Vec2{std::sin(angle), std::cos(angle)} * _offsetFromCenter);
    }
    ResetProgressElements();
}

void DailyLevelProgressElements::SetProgressElementsColor(Color color)
{
    for (const auto& image : _progressImages)
        image->SetColor(color);
}

void DailyLevelProgressElements::UpdateProgressElements(float progress, const Callback<Image*, int>& elementAnimation)
{
    constexpr float tolerance = 0.01f;
    for (; _litCount < _count && float(_litCount + 1) / float(_count) - progress < tolerance; ++_litCount)
    {
        Image& image = *_progressImages[size_t(_litCount)];
        image.SetPicture("icons/star");
        elementAnimation(&image, _litCount);
    }
}

void DailyLevelProgressElements::ResetProgressElements()
{
    _litCount = 0;
    for (const auto& image : _progressImages)
    {
        Tweens::Complete(image);
        image->SetPicture("icons/star-empty");
    }
}
