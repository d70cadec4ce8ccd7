#include "game/tutorials/CharacterTutorial.h"

#include "engine/frame/Wait.h"
#include "engine/tweens/Tween.h"
#include "game/play/board/WordCharacterController.h"
#include "game/play/board/WordsBoardController.h"
#include "game/play/LevelEvents.h"
#include "game/screens/BlackScreen.h"
#include "game/tutorials/TutorialMessage.h"
#include "game/tutorials/TutorialsController.h"
#include "kit/effects/hand/TutorialCursorView.h"
#include "kit/widgets/panels/Cards.h"

namespace
{
constexpr float PanelWidth = 840;
constexpr float ScreenMargin = 40;
// Below the letter: the hand, then the message.
constexpr float CursorOffset = 24;
constexpr float PanelOffset = 168;
constexpr float FadeSeconds = 0.3f;
// Above the black screen.
constexpr int LiftedOrder = 2;
}

CharacterTutorial& CharacterTutorial::Build(Node& parent)
{
    Node& root = parent.AddNode("CharacterTutorial");
    root.SetLayer(Layer::Tutorial, LiftedOrder);
    auto& tutorial = root.Add<CharacterTutorial>();
    tutorial._panel =
        TutorialMessage::AddTo(AddCard(root, {{0.5f, 0.5f}, {0.5f, 0.5f}, {0.5f, 1}, {}, {PanelWidth, 0}}));
    tutorial._cursor = AddTutorialCursor(root, {{0.5f, 0.5f}, {0.5f, 0.5f}, {0.5f, 1}, {}, {}}).GetNode();
    root.SetActive(false);
    return tutorial;
}

void CharacterTutorial::Construct(
    TutorialsController& tutorials, BlackScreen& blackScreen, LevelEvents& events, WordsBoardController& board)
{
    _tutorials = &tutorials;
    _blackScreen = &blackScreen;
    events.OnLevelClear.Add(this, &CharacterTutorial::ResetTutorial);
    board.OnBoardLayout.Add(this, &CharacterTutorial::UpdateTutorialPosition);
}

void CharacterTutorial::Setup(
    WordCharacterController& letter, const std::string& message, std::function<bool()> canShowTutorial,
    Callback<> onTutorialConfirmed)
{
    ResetTutorial();
    _letter = letter;
    _panel->SetText(message);
    _canShowTutorial = std::move(canShowTutorial);
    _onTutorialConfirmed = std::move(onTutorialConfirmed);
}

void CharacterTutorial::ShowTutorial(ShowTutorialEventType type, int priority, std::function<bool()> condition)
{
    _type = type;
    _priority = priority;
    _tutorials->AddTutorial(
        type, priority, [self = Ref(this), condition] { return self && self->Begin(condition); }, false);
}

bool CharacterTutorial::Begin(const std::function<bool()>& condition)
{
    if (!_letter || (!condition && !_canShowTutorial()))
        return false;
    _isActive = true;
    _waiting = CancelSource();
    if (condition)
        ShowLater(condition, _waiting.Token());
    else
        ShowOnCharacter();
    return true;
}

Task<> CharacterTutorial::ShowLater(std::function<bool()> condition, CancelToken token)
{
    co_await Wait::Until(condition, token);
    if (_canShowTutorial())
        ShowOnCharacter();
    else
        ResetTutorial();
}

void CharacterTutorial::ShowOnCharacter()
{
    _isShown = true;
    _blackScreen->AddTutorialObject(_letter->GetNode());
    _blackScreen->ShowBlackScreen({this, &CharacterTutorial::Hide});
    GetNode().SetActive(true);
    GetNode().SetOpacity(0);
    Tween::Fade(this, 1, FadeSeconds);
    UpdateTutorialPosition();
}

void CharacterTutorial::UpdateTutorialPosition()
{
    if (!_isShown)
        return;
    const Node& letter = _letter->GetNode();
    const Rect area = letter.Area();
    const Vec2 below = GetNode().WorldToLocal(letter.ToWorld() * Vec2{area.Center().X, area.Y});
    const float room = (GetNode().Size().X - PanelWidth) / 2 - ScreenMargin;
    _panel->FitHeight();
    _panel->GetNode().SetPosition({std::clamp(below.X, -room, room), below.Y - PanelOffset});
    _cursor->SetPosition({below.X, below.Y - CursorOffset});
}

void CharacterTutorial::Hide()
{
    std::exchange(_onTutorialConfirmed, {})();
    ResetTutorial();
}

void CharacterTutorial::ResetTutorial()
{
    if (!_letter)
        return;
    _waiting.Cancel();
    if (std::exchange(_isShown, false))
    {
        _blackScreen->HideBlackScreen();
        GetNode().SetActive(false);
        _blackScreen->RemoveTutorialObject(_letter->GetNode());
    }
    _letter = nullptr;
    _onTutorialConfirmed = {};
    _tutorials->RemoveTutorial(_type, _priority);
    if (std::exchange(_isActive, false))
        _tutorials->OnTutorialClose(_type, false);
}
