#include "app/developer/cheats/CheatPages.h"

#include "game/events/contest/FakeContestEventController.h"
#include "game/events/marathon/MarathonEventController.h"
#include "game/events/trading/CustomEventInventory.h"
#include "game/events/trading/CustomEventTradesRepository.h"

namespace
{
// Limited, because the points are added to a score that must not overflow.
constexpr CheatInput::Bounds EventPoints{.Min = -1'000'000, .Max = 1'000'000, .IsSilent = true};
}

class MarathonCheatView : public CheatsView<MarathonEventController>
{
public:
    void Initialize() override
    {
        Rows().Integer(
            "Points", "Add points", EventPoints,
            [this](int points) { Use<MarathonEventController>().AddScore(points); });
    }
};

class RegattaCheatView : public CheatsView<FakeContestEventController>
{
public:
    void Initialize() override
    {
        auto& regatta = Use<FakeContestEventController>();
        Rows()
            .Integer("Score", "Add buoys", EventPoints, [&regatta](int count) { regatta.CollectBouy(count); })
            .SetText(std::to_string(regatta.GetPlayerScore()));
    }
};

// The row of one tier.
class CustomEventInventoryCheatSetterView : public Component
{
public:
    void Initialize(CustomEventTier tier, int itemsCount)
    {
        _tier = tier;
        _count = CheatRows(GetNode()).Field(EnumName(tier), EnumName(tier));
        _count->SetText(std::to_string(itemsCount));
    }

    CustomEventTier Tier() const { return _tier; }
    std::optional<int> TryReadSetItemsCount() const
    {
        return CheatInput::Integer(_count->Text(), CheatInput::FromZero);
    }
    void OnError() { PlayErrorAnimation(*_count); }

private:
    CustomEventTier _tier = CustomEventTier::Tier1;
    Ref<InputField> _count;
};

class CustomEventCheatView : public CheatsView<CustomEventInventory, CustomEventTradesRepository>
{
public:
    void Initialize() override
    {
        for (const CustomEventTier tier : EnumValues<CustomEventTier>())
        {
            auto& setter = Rows().Group("Setter").Add<CustomEventInventoryCheatSetterView>();
            setter.Initialize(tier, Use<CustomEventInventory>().GetTierItemsCount(tier));
            _setters.emplace_back(setter);
        }
        Rows().Action("Change", "The player has these items", "Change", [this] { Change(); });
    }

private:
    void Change()
    {
        TierCounts counts;
        for (const auto& setter : _setters)
            if (const std::optional<int> count = setter->TryReadSetItemsCount())
                counts.Add(setter->Tier(), *count);
        if (counts.Count() < _setters.size())
        {
            for (const auto& setter : _setters)
                setter->OnError();
            return;
        }
        Use<CustomEventInventory>().SetItemsCheated(counts);
        Use<CustomEventTradesRepository>().UpdateTradesAvailability();
    }

    std::vector<Ref<CustomEventInventoryCheatSetterView>> _setters;
};

ScheduledCheatViews AddEventsCheats(CheatDialogPage& page)
{
    ScheduledCheatViews views{
        {EventMechanicType::KnowledgeEvent, page.AddView<MarathonCheatView>("Marathon").GetNode()},
        {EventMechanicType::FakeContest, page.AddView<RegattaCheatView>("Regatta").GetNode()},
        {EventMechanicType::CustomEvent, page.AddView<CustomEventCheatView>("Trading").GetNode()}};
    AddLabel(
        *views.begin()->second->Parent(), Place::TopRow(96), Style::SecondLine, "An event is listed while it runs",
        Colors::InkSoft);
    return views;
}
