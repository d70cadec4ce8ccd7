#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Tween.h"

class ScrollView;

// A copy of the player's row that slides in at the lower edge of a list while the row itself is out of view.
class PinnedRow : public Component
{
public:
    // Adds an empty node on top of the list. The caller builds the row on it.
    static PinnedRow& Build(ScrollView& list, float margin);

    explicit PinnedRow(ScrollView& list) : _list(list) {}

    // While false, scrolling neither shows nor hides the row.
    bool CanAnimate = false;
    // Empty while the player is not listed.
    Ref<Node> PlayerRow;

    void OnUpdate(float seconds) override;
    void OnScroll();
    Tween AnimatePlayerInfoShow() { return Slide(true); }
    Tween AnimatePlayerInfoHide() { return Slide(false); }
    void PlayerInfoHide();

private:
    Tween Slide(bool isVisible);
    void Disappear();
    void ShowRowsAbove(float worldY);

    Ref<ScrollView> _list;
    Tween _sliding;
    bool _isPlayerInfoPaneVisible = false;
};
