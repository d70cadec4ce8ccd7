#include "game/screens/scenery/LaggingLayer.h"

void LaggingLayer::OnCreate()
{
    _pages = _page->FindAbove<ScrollView>();
    if (_pages)
        _pages->OnScroll.Add(this, &LaggingLayer::Follow);
}

void LaggingLayer::Follow()
{
    if (!_pages || !GetNode().IsActiveInTree())
        return;
    const float distance = _page->WorldPosition().X - _pages->GetNode().WorldPosition().X;
    // Whole units keep the picture of the layer sharp.
    GetNode().SetPosition({std::round((_nearness - 1) * distance), GetNode().Position().Y});
}
