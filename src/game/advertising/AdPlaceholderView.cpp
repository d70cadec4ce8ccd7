#include "game/advertising/AdPlaceholderView.h"

#include "base/log/Dbg.h"
#include "engine/frame/Clocks.h"
#include "engine/input/PointerInput.h"
#include "engine/input/TouchArea.h"
#include "game/advertising/Advertise.h"
#include "game/analytics/AppAnalytics.h"
#include "kit/widgets/Shapes.h"

AdPlaceholderView& AdPlaceholderView::Build(Node& parent)
{
    Node& node = AddColorRect(parent, Place::Fill(), Colors::Navy.WithAlpha(0.85f)).GetNode();
    node.SetName("AdPlaceholder");
    node.SetLayer(Layer::Loading, 1);
    node.SetActive(false);
    node.Add<TouchArea>();
    AddImage(node, Place::Center({200, 200}, {0, 80}), "icons/video");
    AddLabel(node, Place::Center({936, 72}, {0, -80}), Style::RowLabel, "Ads.Placeholder", Colors::White);
    return node.Add<AdPlaceholderView>();
}

void AdPlaceholderView::Construct(Advertise& advertise)
{
    advertise.SetPlaceholderView(*this);
}

// Reads the pointer itself instead of waiting for a click: an animation may have locked the input, and its lock cannot
// end while game time is stopped.
void AdPlaceholderView::OnUpdate(float)
{
    if (!std::exchange(_wasHeld, _pointer->IsFingerDown()) || _pointer->IsFingerDown())
        return;
    _isClicked = true;
    OnClick();
}

Task<> AdPlaceholderView::OnShow()
{
    Dbg::Log("[AdPlaceholder] show view");
    GetNode().SetActive(true);
    if (!std::exchange(_isShown, true))
        _previousTimeScale = _clocks->Scale();
    _clocks->SetScale(0);
    _isClicked = _wasHeld = false;
    _analytics->TrackAdPlaceholderStart(AdType);
    return Task<>::From();
}

Task<> AdPlaceholderView::OnHide()
{
    Dbg::Log("[AdPlaceholder] hide view");
    GetNode().SetActive(false);
    if (std::exchange(_isShown, false))
    {
        _clocks->SetScale(_previousTimeScale);
        _analytics->TrackAdPlaceholderFinish(AdType, !_isClicked);
    }
    return Task<>::From();
}
