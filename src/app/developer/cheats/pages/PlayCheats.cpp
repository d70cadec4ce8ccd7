#include "app/developer/cheats/CheatPages.h"

#include "base/dates/DateText.h"
#include "base/dates/TimeZone.h"
#include "base/text/Numbers.h"
#include "game/daily/collections/CollectionsController.h"
#include "game/daily/DailyLevelController.h"
#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/dive/DepthSecretsPlayerSettings.h"
#include "game/dive/progress/DepthSecretsServicesInitializer.h"
#include "game/hints/effects/HintAnimationTypeState.h"
#include "game/play/wheel/zones/CombineCharacterDataService.h"
#include "kit/time/MyDtTime.h"

// Silently ignores input that cannot be read.
class DailyLevelCheatsView : public CheatsView<DailyLevelController, DailyLevelPlayerSettings, MyDtTime>
{
public:
    void Initialize() override
    {
        constexpr int maxStars = DailyLevelConstants::MaxLevelStarsCount;
        Rows().Action(
            "Reset", "The level that was begun", "Reset",
            [this] { Use<DailyLevelController>().ResetDailyLevelInfo(Use<MyDtTime>().Now().Date(), maxStars); });
        _day = Rows().Field("Day", "Day, yyyy-MM-dd");
        Rows().Integer(
            "DayStars", "Its stars, 0 to 3", {.Min = 0, .Max = maxStars, .IsSilent = true},
            [this](int stars) { CompleteDay(stars); });
        _month = Rows().Field("Month", "Month, yyyy-MM");
        Rows().Integer(
            "MonthStars", "Its stars", {.Min = 0, .IsSilent = true}, [this](int stars) { CompleteMonth(stars); });
    }

private:
    static std::optional<DateTime> ParseDay(const std::string& text)
    {
        return text.size() == std::string_view("yyyy-MM-dd").size() ? ParseIsoText(text, FixedTimeZone({}))
                                                                    : std::nullopt;
    }

    void CompleteDay(int stars)
    {
        const std::optional<DateTime> date = ParseDay(_day->Text());
        if (!date)
            return;
        auto& daily = Use<DailyLevelController>();
        CalendarMonthInfo month = Use<DailyLevelPlayerSettings>().GetMonthInfo(date->Year(), date->Month());
        const int oldStars = month.GetStars(date->Day());
        daily.UpdateDailyLevelInfo(date->Day(), oldStars, stars, month);
        daily.SetMonthInfo(*date, month);
        daily.SetCompletedLevel(*date, oldStars, stars);
    }

    void CompleteMonth(int remaining)
    {
        const std::optional<DateTime> date = ParseDay(_month->Text() + "-01");
        if (!date)
            return;
        auto& daily = Use<DailyLevelController>();
        CalendarMonthInfo month = Use<DailyLevelPlayerSettings>().GetMonthInfo(date->Year(), date->Month());
        for (int day = 1; day <= DaysInMonth(date->Year(), date->Month()) && remaining > 0; ++day)
        {
            const int stars = std::min(remaining, DailyLevelConstants::MaxLevelStarsCount);
            remaining -= stars;
            daily.UpdateDailyLevelInfo(day, month.GetStars(day), stars, month);
        }
        daily.SetMonthInfo(*date, month);
    }

    Ref<InputField> _day;
    Ref<InputField> _month;
};

class MonthCollectionCheatsView : public CheatsView<CollectionsController>
{
public:
    void Initialize() override
    {
        auto& collections = Use<CollectionsController>();
        Rows().Integer(
            "Count", "Items found", CheatInput::Silent,
            [&collections](int count)
            {
                collections.CheatsSetOpenCollectionsItems(count);
                collections.CheatsUpdateMonthItems();
            });
        Rows().Action(
            "Reset", "Lose every item", "Reset",
            [&collections]
            {
                collections.CheatsCloseAllCollections();
                collections.CheatsUpdateMonthItems();
            });
    }
};

class DepthSecretsCheatView : public CheatsView<DepthSecretsCheatService, DepthSecretsPlayerSettings>
{
public:
    void Initialize() override
    {
        Rows().Field(
            "Level", "Level",
            [this](InputField& field)
            {
                const std::optional<int> level = CheatInput::Integer(field.Text());
                if (!level || !Use<DepthSecretsCheatService>().TrySetLevelCheated(*level))
                    PlayErrorAnimation(field);
            });
        Rows().Action(
            "Reset", "The crossword that was begun", "Reset",
            [this]
            {
                Use<DepthSecretsPlayerSettings>().BoardState = "";
                Use<DepthSecretsPlayerSettings>().BoardModel = "";
            });
    }
};

class HintVisualCheatView : public CheatsView<HintAnimationTypeState>
{
public:
    void Initialize() override
    {
        HintAnimationType& type = Use<HintAnimationTypeState>().HintAnimationType;
        Rows().EnumChoice("Animation", "Animation", type, [&type](HintAnimationType chosen) { type = chosen; });
    }
};

// Edits the dimensions of the wheel while the game runs. Each keystroke takes effect at once; nothing is saved.
class CombineCharacterCheatView : public CheatsView<CombineCharacterDataService, WordWheelRemoteConfig>
{
public:
    void Initialize() override
    {
        Rows().Switch(
            "Debug", "Show the zones", Wheel().IsDebugEnabled, [this](bool isOn) { Wheel().IsDebugEnabled = isOn; });
        Rows().Switch(
            "OldSystem", "Only letters can be hit", Wheel().IsOldSystem(),
            [this](bool isOn) { Wheel().SetOldSystem(isOn); });
        const std::vector<int> counts = Wheel().GetNewInputPatterns().Keys();
        std::vector<std::string> names;
        for (const int count : counts)
            names.push_back(std::to_string(count));
        Rows().Choice(
            "Pattern", "Letters", names, 0, [this, counts](int index) { ShowPattern(counts.at(size_t(index))); });
        AddMeasure("MinRadius", "Least radius", &CombineCharacterData::MinRadius);
        AddMeasure("MaxRadius", "Largest radius", &CombineCharacterData::MaxRadius);
        AddMeasure("LetterRadius", "Letter radius", &CombineCharacterData::BaseLetterRadius);
        AddMeasure("InputRadius", "Input radius", &CombineCharacterData::BaseInputRadius);
        AddMeasure("DeadZoneAngle", "Dead zone angle", &CombineCharacterData::DeadZoneAngle);
        Rows().Action("Reset", "This number of letters", "Reset", [this] { Reset({_currentPattern}); });
        Rows().Action("ResetAll", "Every number", "Reset all", [this, counts] { Reset(counts); });
        ShowPattern(counts.empty() ? 0 : counts.front());
    }

private:
    using Measure = float CombineCharacterData::*;

    CombineCharacterDataService& Wheel() const { return Use<CombineCharacterDataService>(); }

    void AddMeasure(const std::string& name, const std::string& label, Measure measure)
    {
        InputField& field = Rows().Field(name, label);
        field.OnTextChanged.Add(
            this, [&field, measure](CombineCharacterCheatView& self) { self.Edit(field, measure); });
        _fields.emplace_back(field, measure);
    }

    void Edit(const InputField& field, Measure measure)
    {
        const CombineCharacterData* live = Wheel().GetNewInputPatterns().Find(_currentPattern);
        const std::optional<int> value = CheatInput::Integer(field.Text());
        if (!live || !value)
            return;
        CombineCharacterData changed = *live;
        changed.*measure = float(*value);
        Wheel().SetPattern(_currentPattern, changed);
    }

    void ShowPattern(int count)
    {
        _currentPattern = count;
        if (const CombineCharacterData* live = Wheel().GetNewInputPatterns().Find(count))
            for (const auto& [field, measure] : _fields)
                field->SetText(NumberText(live->*measure));
    }

    void Reset(const std::vector<int>& counts)
    {
        for (const int count : counts)
            if (const CombineCharacterData* original =
                    Use<WordWheelRemoteConfig>().GetConfigData().Patterns.Find(count))
                Wheel().SetPattern(count, *original);
        ShowPattern(_currentPattern);
    }

    std::vector<std::pair<Ref<InputField>, Measure>> _fields;
    int _currentPattern = 0;
};

void AddPlayCheats(CheatDialogPage& page)
{
    page.AddView<DailyLevelCheatsView>("Daily level");
    page.AddView<MonthCollectionCheatsView>("Collections");
    page.AddView<DepthSecretsCheatView>("Dive");
    page.AddView<HintVisualCheatView>("Hints");
    page.AddView<CombineCharacterCheatView>("Wheel");
}
