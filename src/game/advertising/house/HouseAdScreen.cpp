#include "game/advertising/house/HouseAdScreen.h"

#include "engine/controls/ClickArea.h"
#include "engine/frame/Clocks.h"
#include "engine/layout/SafeArea.h"
#include "game/advertising/house/HouseCards.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/panels/Chips.h"
#include "kit/widgets/progress/Bars.h"
#include "kit/widgets/progress/RadialProgressView.h"

#include <cmath>

namespace
{
// Bar and ring move in steps, as the scenery does, so that fewer frames have to be drawn.
constexpr double CountStepsPerSecond = 12;
}

void HouseAdScreen::Build(Node& root)
{
    if (_request.SimulatedSeconds)
    {
        _seconds = *_request.SimulatedSeconds;
        // These are the screen's own clocks: they advance the real time of a scripted session, but not the game's time.
        root.GetContainer().Get<Clocks>().BeginFrame(_seconds);
        return Close();
    }

    Node& node = root.AddNode("HouseAd");
    node.Add<ClickArea>().OnClick.Add(this, [](HouseAdScreen& self) { self._isClicked = true; });
    AddHouseScene(node, _request.Card);
    Node& safe = node.AddNode("SafeArea").Add<SafeAreaFitter>().GetNode();
    AddCaption(safe);
    AddHeader(safe);
    UpdateCountdown();
}

void HouseAdScreen::AddCaption(Node& parent)
{
    Node& card = AddCard(parent, Place::Bottom({936, 280}, HouseCaptionBottom(_request.Card))).GetNode();
    AddLabel(card, Place::TopRow(84, 36, 56, 56), Style::PostcardTitle, HouseCardText(_request.Card, "Title"));
    AddParagraph(card, Place::Fill(72, 120, 72, 40), HouseCardText(_request.Card, "Text"), Colors::InkSoft);
}

void HouseAdScreen::AddHeader(Node& parent)
{
    AddChip(parent, Place::TopLeft({}, 40, 94), ChipKind::White, "Ads.Mark");
    _close = AddIconButton(parent, Place::TopRight({112, 112}, 40, 64), "glyphs/close", Colors::CoralDeep, 52);
    _close->GetNode().SetName("AdCloseButton");
    _close->OnClick.Add(this, &HouseAdScreen::Close);

    if (_request.IsVideo)
    {
        _chip = AddChip(parent, Place::Top({}, 72), ChipKind::Violet, "");
        _chip->GetNode().SetName("AdCountdown");
        _bar = AddProgressBar(parent, Place::Top({400, 28}, 140), BarKind::Violet);
        return;
    }
    _ring = AddRing(parent, Place::TopRight({104, 104}, 44, 68), RingKind::Small, Colors::Ocean);
    _ring->GetNode().SetName("AdCountdown");
    _number = AddLabel(_ring->GetNode(), Place::Fill(), Style::Counter);
}

void HouseAdScreen::OnUpdate(float seconds)
{
    _seconds += seconds;
    UpdateCountdown();
}

void HouseAdScreen::UpdateCountdown()
{
    const double steps = std::floor(_seconds * CountStepsPerSecond) / CountStepsPerSecond;
    const float progress = IsTimeOver() ? 1 : float(steps / _request.Seconds());
    _request.IsVideo ? _bar->SetValue(progress) : _ring->UpdateProgress(progress);

    const int left = int(std::max(0., std::ceil(_request.Seconds() - _seconds)));
    if (std::exchange(_shownSecondsLeft, left) == left)
        return;
    if (!_request.IsVideo)
    {
        _number->SetText(std::to_string(left));
        _ring->GetNode().SetActive(left > 0);
        _close->GetNode().SetActive(left == 0);
    }
    else if (left > 0)
        _chip->SetText({"Ads.RewardIn", left});
    else
    {
        _chip->SetKind(ChipKind::Kelp);
        _chip->SetIcon("glyphs/check");
        _chip->SetText("Ads.RewardEarned");
        _bar->SetKind(BarKind::Kelp);
    }
}

void HouseAdScreen::OnBack()
{
    if (_request.IsVideo || IsTimeOver())
        Close();
}
