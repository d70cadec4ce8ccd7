#include "game/events/letters/EventMechanicTutorial.h"

#include "game/events/machine/EventMechanicsConfigSet.h"
#include "game/events/machine/EventMechanicsPlayerSettings.h"
#include "kit/texts/LocalizationUtils.h"

namespace
{
constexpr int NoTutorialPriority = -1;

const std::map<EventMechanicType, const char*> TutorialMessagesKeys{
    {EventMechanicType::RedStar, "EventMechanics.Tutorial.RedStar"},
    {EventMechanicType::Octopus, "EventMechanics.Tutorial.Octopus"},
    {EventMechanicType::TwoFishes, "EventMechanics.Tutorial.TwoFishes"},
    {EventMechanicType::Bingo, "EventMechanics.Tutorial.Bingo"},
    {EventMechanicType::FakeContest, "Event.Regatta.Tutorial.GameScreen.Text"},
    {EventMechanicType::CustomEvent, "EventMechanics.Tutorial.CustomEvent"},
};
}

EventMechanicTutorial& EventMechanicTutorial::Build(Node& parent)
{
    Node& root = parent.AddNode("EventMechanicTutorial");
    auto& tutorial = root.Add<EventMechanicTutorial>();
    tutorial._characterTutorial = CharacterTutorial::Build(root);
    return tutorial;
}

void EventMechanicTutorial::ShowTutorial(
    WordCharacterController& letter, EventMechanicType type, const std::string& tutorialWord,
    std::function<bool()> canShowTutorial)
{
    if (_settings->IsTutorialShown(type))
        return;
    const int priority = _config->GetModel(type).TutorialPriority;
    if (priority == NoTutorialPriority)
        return;

    _eventMechanicType = type;
    const std::string text = _texts->LocalizedString(TutorialMessagesKeys.at(type)) + "\n" +
                             _texts->LocalizedString("EventMechanics.Tutorial.TryWord", tutorialWord);
    _characterTutorial->Setup(
        letter, text, std::move(canShowTutorial), {this, &EventMechanicTutorial::OnTutorialConfirmed});
    _characterTutorial->ShowTutorial(ShowTutorialEventType::OnStartLevel, priority);
}

void EventMechanicTutorial::OnTutorialConfirmed()
{
    if (_eventMechanicType != EventMechanicType::None)
        _settings->SetTutorialShown(std::exchange(_eventMechanicType, EventMechanicType::None), true);
}
