#include "game/screens/scenery/SlidingScenery.h"

void SlidingScenery::OnCreate()
{
    _pages = _page->FindInAncestors<ScrollView>();
    if (_pages)
        _pages->OnScroll.Add(this, &SlidingScenery::Follow);
}

void SlidingScenery::Follow()
{
    if (!_pages || !GetNode().IsActiveInTree())
        return;
    const float distance = _page->WorldPosition().X - _pages->GetNode().WorldPosition().X;
    // Whole units keep the pictures of the layers sharp.
    for (const Layer& layer : _layers)
        layer.Moved->SetPosition({std::round((layer.Nearness - 1) * distance), layer.Moved->Position().Y});
}
