#include "game/play/board/CharacterTutorial.h"

#include "engine/frame/Wait.h"
#include "game/levels/LevelEvents.h"
#include "game/play/board/CharacterTutorialScreen.h"
#include "game/play/board/WordCharacterController.h"
#include "game/play/board/WordsBoardController.h"
#include "game/screens/BlackScreen.h"
#include "game/tutorials/TutorialsController.h"

CharacterTutorial& CharacterTutorial::Build(Node& parent)
{
    Node& root = parent.AddNode("CharacterTutorial");
    auto& tutorial = root.Add<CharacterTutorial>();
    tutorial._screen = CharacterTutorialScreen::AddTo(root);
    return tutorial;
}

void CharacterTutorial::Construct(LevelEvents& events, WordsBoardController& board)
{
    events.OnLevelClear.Add(this, &CharacterTutorial::ResetTutorial);
    board.OnBoardLayout.Add(this, &CharacterTutorial::OnUpdateTutorialPosition);
}

void CharacterTutorial::Setup(
    WordCharacterController& letter, const std::string& message, std::function<bool()> canShowTutorial,
    Callback<> onTutorialConfirmed)
{
    ResetTutorial();
    _letter = letter;
    _screen->Setup(message, std::move(onTutorialConfirmed));
    _canShowTutorial = std::move(canShowTutorial);
}

void CharacterTutorial::ShowTutorial(ShowTutorialEventType type, int priority, std::function<bool()> condition)
{
    _type = type;
    _tutorialCachedPriority = priority;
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
        ShowWhenReady(condition, _waiting.Token());
    else
        ShowTutorialOnCharacter();
    return true;
}

Task<> CharacterTutorial::ShowWhenReady(std::function<bool()> condition, CancelToken token)
{
    co_await Wait::Until(condition, token);
    if (_canShowTutorial())
        ShowTutorialOnCharacter();
    else
        ResetTutorial();
}

void CharacterTutorial::ShowTutorialOnCharacter()
{
    _isShown = true;
    _blackScreen->AddTutorialObject(_letter->GetNode());
    _blackScreen->ShowBlackScreen({this, &CharacterTutorial::Hide});
    _screen->ShowScreen(_letter->GetNode());
}

void CharacterTutorial::OnUpdateTutorialPosition()
{
    if (_isShown)
        _screen->MoveTo(_letter->GetNode());
}

void CharacterTutorial::Hide()
{
    _screen->OnClick();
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
        _screen->HideScreen();
        _blackScreen->RemoveTutorialObject(_letter->GetNode());
    }
    _letter = nullptr;
    _screen->ClearConfirmation();
    _tutorials->RemoveTutorial(_type, _tutorialCachedPriority);
    if (std::exchange(_isActive, false))
        _tutorials->OnTutorialClose(_type, false);
}
