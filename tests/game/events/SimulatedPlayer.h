#pragma once

#include "app/journeys/JourneyWorld.h"
#include "base/random/Random.h"
#include "base/text/Format.h"
#include "engine/journeys/JourneyFunctions.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/events/machine/EventMachineEvent.h"
#include "kit/goods/ContainerItemType.h"

#include <map>
#include <set>

struct RewardChestConfig;

// A player past level 60 who opens the real main menu again and again. Levels are reported instead of played, but
// prizes are collected in the real dialogs. The class keeps its own account of what is due, and each visit ends with a
// check of what must always hold.
class SimulatedPlayer
{
public:
    // Dates are in UTC.
    SimulatedPlayer(const std::string& zone, DateTime installed, DateTime firstVisit, uint32_t seed, bool joins);

    // wasClosed tells whether the game was closed or only paused in the meantime.
    void VisitAt(DateTime date, bool wasClosed);
    void PlayLevels(int count);
    void TravelTo(const std::string& zone);

    // How often each event has started, by its name in the schedule.
    std::map<std::string, int> Starts;
    // From then on an event may come twice in a week, or run again after its end.
    bool HasClockGoneBack = false;
    size_t CountRunningEvents() const;
    // Includes the value of helpers at their price.
    int EarnedCoins() const;

private:
    template <class T>
    T& Get() const
    {
        return _player.Services().Get<T>();
    }
    Json Call(const std::string& function, std::vector<Json> arguments = {});
    void RunUntil(const std::function<bool()>& isDone, const std::string& what);
    void RunLongFrame();
    void AwaitMenu();
    void CountStart(const EventMachineEvent& event);
    int64_t CurrentWeek() const;
    void Open(const std::string& button);
    void CloseDialogs();

    void BeginLevel();
    void FinishLevel();
    void TakeEventPrizes();
    void TakeQuestRewards();
    // Continues until nothing has happened in the dialog for a moment.
    void CollectChests();

    // Notes that a prize is due. Each prize counts once, however often this is called.
    void ExpectPrize(const std::string& prize, ContainerItemType kind, int least, int most);
    void ExpectPrize(const std::string& prize, const RewardChestConfig& chest);
    std::string PrizeId(EventMechanicType type, int prize)
    {
        return Format("{0} {1} {2}", EnumName(type), _runs[type], prize);
    }
    std::map<ContainerItemType, int> OwnedGoods() const;
    void CheckPrizes();
    void CheckEvents();

    JourneyWorld _world;
    JourneyFunctions _functions;
    JourneyPlayer _player{_world};
    Random _random;
    const bool _joins;

    std::map<EventMechanicType, int> _runs;
    std::set<std::pair<EventMechanicType, int64_t>> _startedWeeks;
    std::set<std::string> _expectedPrizes;
    std::map<ContainerItemType, std::pair<int, int>> _due;
    std::map<ContainerItemType, int> _first, _last;
    int _questRewards = 0;
    // The sum of all rivals' points when the race was first found to be over.
    std::optional<int> _rivalsAtEnd;
};
