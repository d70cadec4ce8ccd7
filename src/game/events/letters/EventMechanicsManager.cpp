#include "game/events/letters/EventMechanicsManager.h"

#include "base/log/Dbg.h"
#include "game/events/buttons/ScheduleEventsButtonController.h"
#include "game/events/letters/EventMechanicsScheduleController.h"
#include "game/events/letters/EventMechanicTutorial.h"
#include "game/events/machine/BaseScheduleEventController.h"
#include "game/events/machine/EventMachineController.h"
#include "game/events/machine/EventMechanicsConfigSet.h"
#include "game/events/machine/EventMechanicsPlayerSettings.h"
#include "game/levels/LevelEvents.h"
#include "game/levels/MainLevelInfo.h"
#include "kit/application/GlobalEventManager.h"

namespace
{
// No letter is open or carries an item.
bool NoOneCharGuessed(const LevelInfo& level)
{
    for (const auto& word : level.WordInfos())
        for (const auto& letter : word->Characters)
            if (letter->IsCharacterOpen || letter->EventMechanicType != EventMechanicType::None)
                return false;
    return true;
}
}

void EventMechanicsManager::Construct(GlobalEventManager& globalEvents, LevelEvents& levelEvents)
{
    _machine->Initialized.Add(this, &EventMechanicsManager::OnMachineInitialized);
    globalEvents.OnRemoteDataFetched.Add(this, &EventMechanicsManager::RebuildEventMechanicsQueue);
    levelEvents.OnLevelClear.Add(this, [](EventMechanicsManager& self) { self._waitingLetters.clear(); });
}

void EventMechanicsManager::OnSetup()
{
    RebuildEventMechanicsQueue();
    SetupMechanics();
}

void EventMechanicsManager::OnReset()
{
    _buttons->OnReset();
}

void EventMechanicsManager::SetScheduledEventButtonsVisible(bool isVisible)
{
    _buttons->GetNode().SetActive(isVisible);
}

EventMechanicType EventMechanicsManager::GetCurrentActiveEvent() const
{
    const EventMachineEvent* event = _machine->CurrentActiveEvent();
    return event ? event->EventMechanicType : EventMechanicType::None;
}

void EventMechanicsManager::OnMachineInitialized()
{
    OnSetup();
    if (_waitingLetters.empty())
        return;
    for (const auto& letter : std::exchange(_waitingLetters, {}))
        RestoreMark(*letter);
    // The level has already begun: a queued tutorial would never be shown, but would block the way back to the menu.
    _tutorial->OnReset();
}

void EventMechanicsManager::SetupMechanics()
{
    // This map also has the mechanics of running events, which a newer schedule may no longer name.
    for (const auto& [type, mechanic] : _eventMechanicControllersMap)
        if (mechanic)
            mechanic->Initialize(*_tutorial, type);
    for (const EventMechanicType type : _machine->EventMechanicTypes())
        if (BaseEventMechanicController* mechanic = _scheduleController->GetEventMechanic(type))
            mechanic->Initialize(*_tutorial, type);
}

void EventMechanicsManager::RebuildEventMechanicsQueue()
{
    _eventMechanicsQueue.clear();
    _eventMechanicControllersMap = _fixedMechanics;
    std::vector<EventMechanicType> types;
    for (const auto& [type, mechanic] : _fixedMechanics)
        types.push_back(type);
    for (const BaseScheduleEventController* event : _machine->GetAffectingLevelControllers())
    {
        const EventMechanicType type = event->Type();
        if (event->IsExpired() || event->IsSuspended() || !_scheduleController->IsAvailable(type))
            continue;
        if (_eventMechanicControllersMap.emplace(type, _scheduleController->GetEventMechanic(type)).second)
            types.push_back(type);
    }

    for (const EventMechanicType type : types)
        if (_modelSet->Models().Contains(type))
            if (!_eventMechanicsQueue.emplace(_modelSet->GetModel(type).Priority, type).second)
                Dbg::LogWarning(Format("[EventMechanics] {0} has the priority of another mechanic.", EnumName(type)));
}

BaseEventMechanicController* EventMechanicsManager::FindMechanic(EventMechanicType type) const
{
    const auto mechanic = _eventMechanicControllersMap.find(type);
    return mechanic == _eventMechanicControllersMap.end() ? nullptr : mechanic->second.Get();
}

void EventMechanicsManager::SetupWordsWithEventMechanics(LevelInfo& level)
{
    // The level may be set up before its screen is shown.
    OnSetup();
    const bool isFresh = NoOneCharGuessed(level);
    if (level.State.IsLevelWithEventMechanics && !isFresh)
        UpdateCharactersControllers();
    else
    {
        _machine->UpdateEvents(EventMachineEventMechanicType::Event);
        RebuildEventMechanicsQueue();
        StartNextEventMechanicController(level, isFresh);
        level.State.IsLevelWithEventMechanics = true;
    }
    if (dynamic_cast<MainLevelInfo*>(&level))
        _buttons->OnSetup();
}

void EventMechanicsManager::StartNextEventMechanicController(LevelInfo& level, bool ignorePreviousLevel)
{
    level.ExtraData().EventMechanic = GetCurrentActiveEvent();

    // A level that is reserved for a mechanic gives the player a taste of it before it unlocks, and no items
    // afterwards.
    const EventMechanicType reserved = _modelSet->GetEventMechanicByLevelIds(level.TotalLevelId);
    if (reserved != EventMechanicType::None)
    {
        if (BaseEventMechanicController* mechanic = FindMechanic(reserved))
            _modelSet->IsEventMechanicUnlocked(reserved) ? mechanic->LevelClear() : mechanic->SetupLevelMechanic();
        return;
    }

    for (const auto& [priority, type] : _eventMechanicsQueue)
    {
        if (!IsEventMechanicAvailable(type, level.TotalLevelId, ignorePreviousLevel))
            continue;
        level.ExtraData().LevelMechanic = type;
        _settings->SetPreviousUsedLevelId(type, level.TotalLevelId);
        return FindMechanic(type)->SetupLevelMechanic();
    }
}

bool EventMechanicsManager::IsEventMechanicAvailable(
    EventMechanicType type, int fullLevelId, bool ignorePreviousLevel) const
{
    const EventMechanicConfig& config = _modelSet->GetModel(type);
    if (config.MinUnlockedLevelId < 0 || fullLevelId < config.MinUnlockedLevelId || !FindMechanic(type)->IsAvailable())
        return false;
    if (!ignorePreviousLevel && _settings->GetPreviousUsedLevelId(type) >= fullLevelId)
        return false;
    return config.PeriodicityOfLevels > 0 &&
           (fullLevelId - config.MinUnlockedLevelId) % config.PeriodicityOfLevels == 0 &&
           !_modelSet->IsNegativeLevel(type, fullLevelId);
}

void EventMechanicsManager::UpdateCharactersControllers()
{
    for (const WordController* word : _words->UnGuessedWords())
        for (const auto& letter : word->Characters())
            RestoreMark(*letter);
}

void EventMechanicsManager::RestoreMark(WordCharacterController& letter)
{
    const EventMechanicType type = letter.Info().EventMechanicType;
    if (type == EventMechanicType::None)
        return;
    if (!_machine->IsInitialized() && _scheduleController->GetEventMechanic(type))
        return _waitingLetters.push_back(letter);

    BaseEventMechanicController* mechanic = FindMechanic(type);
    if (!mechanic)
        letter.Info().EventMechanicType = EventMechanicType::None;
    else if (type == EventMechanicType::StarWord || _modelSet->IsEventMechanicUnlocked(type))
        mechanic->SetupCharacterMechanic(letter);
    else
        mechanic->LevelClear();
}
