#include "game/play/board/CharacterTutorialScreen.h"

#include "engine/tweens/Tween.h"
#include "game/tutorials/TutorialMessage.h"
#include "kit/effects/hand/TutorialCursorView.h"
#include "kit/widgets/panels/Cards.h"

namespace
{
constexpr float PanelWidth = 840;
constexpr float ScreenMargin = 40;
// Below the letter: the hand, then the message.
constexpr float CursorOffset = 24;
constexpr float PanelOffset = 168;
constexpr float TutorialFadeSeconds = 0.3f;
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
    GetNode().SetActive(true);
    GetNode().SetOpacity(0);
    GetNode().SetTouchable(true);
    _fading.Kill();
    _fading = Tween::Fade(this, 1, TutorialFadeSeconds);
    MoveTo(letter);
}

void CharacterTutorialScreen::HideScreen()
{
    GetNode().SetTouchable(false);
    _fading.Kill();
    _fading =
        Tween::Fade(this, 0, TutorialFadeSeconds).OnComplete(&GetNode(), [](Node& faded) { faded.SetActive(false); });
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
