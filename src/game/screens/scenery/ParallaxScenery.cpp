#include "game/screens/scenery/ParallaxScenery.h"

void ParallaxScenery::OnCreate()
{
    _pages = _page->FindInAncestors<ScrollView>();
    if (_pages)
        _pages->OnScroll.Add(this, &ParallaxScenery::Follow);
}

void ParallaxScenery::Follow()
{
    if (!_pages || !GetNode().IsActiveInTree())
        return;
    const float distance = _page->WorldPosition().X - _pages->GetNode().WorldPosition().X;
    // Whole units keep the pictures of the layers sharp.
    for (const Layer& layer : _layers)
        layer.Moved->SetPosition({std::round((layer.Nearness - 1) * distance), layer.Moved->Position().Y});
}
