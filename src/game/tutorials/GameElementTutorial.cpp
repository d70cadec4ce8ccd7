#include "game/tutorials/GameElementTutorial.h"

#include "engine/nodes/Scene.h"
#include "game/screens/BlackScreen.h"
#include "game/tutorials/TutorialMessage.h"
#include "kit/effects/CrossFade.h"
#include "kit/effects/hand/TutorialCursorView.h"
#include "kit/widgets/panels/Cards.h"

#include <algorithm>

namespace
{
constexpr float TipWidth = 1000;
constexpr float TipGap = 64;
constexpr float PointerMargin = 0.06f;
// The hand points from the lower right, with its fingertip on the element.
constexpr Vec2 CursorPlace{104, -28};
constexpr float CursorAngle = 45;
constexpr float RightEdge = 400;

// Moves the tip as close to the middle of the screen as its pointer allows. The element's position varies with the
// screen, the number of tabs and the digits of a counter.
void CenterTip(Node& tip)
{
    const Node& element = *tip.Parent();
    const float x = element.Area().Center().X - element.WorldToLocal(tip.GetScene().Root().WorldCenter()).X;
    Place place = tip.GetPlace();
    place.Pivot.X = std::clamp(0.5f + x / TipWidth, PointerMargin, 1 - PointerMargin);
    tip.SetPlace(place);
    Node& pointer = *tip.FindNode("Pointer");
    pointer.SetPosition({place.Pivot.X * TipWidth - pointer.Size().X / 2, pointer.Position().Y});
}
}

GameElementTutorial& GameElementTutorial::AddTo(Node& element, float x, const char* message)
{
    const float pointer = 0.5f + x / TipWidth;
    Image& tip = AddTip(element, {{0.5f, 1}, {0.5f, 1}, {pointer, 0}, {0, TipGap}, {TipWidth, 0}}, pointer * TipWidth);
    return AddWithTip(element, x, tip, message);
}

GameElementTutorial& GameElementTutorial::AddBelow(Node& element, float x, const char* message)
{
    const float pointer = 0.5f + x / TipWidth;
    const Place place{{0.5f, 0}, {0.5f, 0}, {pointer, 1}, {0, -TipGap}, {TipWidth, 0}};
    return AddWithTip(element, x, AddTipBelow(element, place, pointer * TipWidth), message);
}

GameElementTutorial& GameElementTutorial::AddWithTip(Node& element, float x, Image& tip, const char* message)
{
    auto& tutorial = element.Add<GameElementTutorial>();
    tutorial._tip = TutorialMessage::AddTo(tip, message);
    // At the right edge of the screen, the hand points from the other side.
    const float side = x > RightEdge ? -1 : 1;
    tutorial._cursor = AddTutorialCursor(element, Place::Center({}, CursorPlace * Vec2{side, 1})).GetNode();
    tutorial._cursor->SetRotation(CursorAngle * side);
    tutorial._cursor->SetScale({side, 1});
    tutorial._tip->GetNode().SetActive(false);
    tutorial._cursor->SetActive(false);
    return tutorial;
}

void GameElementTutorial::SetTutorialMessage(Phrase message)
{
    _tip->SetText(std::move(message));
    if (_tip->IsEnabled())
        _tip->FitHeight();
}

void GameElementTutorial::ShowTutorial(const Callback<>& onBlockPanelClick)
{
    HideTutorial();
    _blackScreen->AddTutorialObject(GetNode());
    if (NeedShowBlackScreen)
        Dim(onBlockPanelClick);
    CenterTip(_tip->GetNode());
    _tip->FitHeight();
    FadeIn(_tip->GetNode());
    FadeIn(*_cursor);
}

void GameElementTutorial::Dim(const Callback<>& onBlockPanelClick)
{
    _isDimmed = true;
    _blackScreen->ShowBlackScreen(
        {this, [onBlockPanelClick](GameElementTutorial& self)
         {
             if (!onBlockPanelClick)
                 return;
             self.HideTutorial();
             onBlockPanelClick();
         }});
}

void GameElementTutorial::ShowTutorialCursor()
{
    HideTutorial();
    FadeIn(*_cursor);
}

void GameElementTutorial::HideTutorial()
{
    FadeOut(_tip->GetNode());
    FadeOut(*_cursor);
    _blackScreen->RemoveTutorialObject(GetNode());
    if (std::exchange(_isDimmed, false))
        _blackScreen->HideBlackScreen();
}
