#include "game/play/board/CharacterTutorialScreen.h"

#include "game/tutorials/TutorialMessage.h"
#include "kit/effects/CrossFade.h"
#include "kit/effects/hand/TutorialCursorView.h"
#include "kit/widgets/panels/Cards.h"

namespace
{
constexpr float PanelWidth = 840;
constexpr float ScreenMargin = 40;
// Below the letter: the hand, then the message.
constexpr float CursorOffset = 24;
constexpr float PanelOffset = 168;
constexpr int OrderAboveBlackScreen = 2;
}

CharacterTutorialScreen& CharacterTutorialScreen::AddTo(Node& root)
{
    root.SetLayer(Layer::Tutorial, OrderAboveBlackScreen);
    auto& screen = root.Add<CharacterTutorialScreen>();
    screen._panel = TutorialMessage::AddTo(AddCard(root, {{0.5f, 0.5f}, {0.5f, 0.5f}, {0.5f, 1}, {}, {PanelWidth, 0}}));
    screen._cursor = AddTutorialCursor(root, {{0.5f, 0.5f}, {0.5f, 0.5f}, {0.5f, 1}, {}, {}}).GetNode();
    root.SetActive(false);
    return screen;
}

void CharacterTutorialScreen::Setup(const std::string& tutorialMessage, Callback<> onTutorialConfirmed)
{
    _panel->SetText(tutorialMessage);
    _onTutorialConfirmed = std::move(onTutorialConfirmed);
}

void CharacterTutorialScreen::ShowScreen(const Node& letter)
{
    GetNode().SetOpacity(0);
    FadeIn(GetNode());
    MoveTo(letter);
}

void CharacterTutorialScreen::HideScreen()
{
    FadeOut(GetNode());
}

void CharacterTutorialScreen::MoveTo(const Node& letter)
{
    const Rect area = letter.Area();
    const Vec2 below = GetNode().WorldToLocal(letter.ToWorld() * Vec2{area.Center().X, area.Y});
    const float maxOffset = (GetNode().Size().X - PanelWidth) / 2 - ScreenMargin;
    _panel->FitHeight();
    _panel->GetNode().SetPosition({std::clamp(below.X, -maxOffset, maxOffset), below.Y - PanelOffset});
    _cursor->SetPosition({below.X, below.Y - CursorOffset});
}
