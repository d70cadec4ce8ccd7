#include "app/developer/cheats/CheatPages.h"

#include "base/text/LetterKinds.h"
#include "base/text/Letters.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/analytics/skill/SegmentationPlayerSettings.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/dive/energy/DepthSecretsEnergyRepository.h"
#include "game/play/extras/BonusWordsController.h"
#include "game/play/judging/FoundWordsPlayerSettings.h"
#include "game/progress/PlayerProgressSettings.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/config/RemoteConfigService.h"
#include "kit/player/coins/CoinsCounterService.h"
#include "kit/player/PlayerSettings.h"
#include "kit/texts/LocalizationUtils.h"

#include <algorithm>

class MainParamsCheatsView
    : public CheatsView<
          PlayerSettings, GlobalEventManager, CoinsCounterService, AquariumPlayerSettings, DepthSecretsEnergyRepository>
{
public:
    void Initialize() override
    {
        // Far below the largest number, because the game continues counting from this level.
        constexpr CheatInput::Bounds levels{.Min = 1, .Max = INT_MAX / 2};
        Rows().Integer(
            "Level", "Level id, from 0", levels,
            [this](int level) { Use<PlayerSettings>().SetupCheatLevel(level, Use<GlobalEventManager>()); });
        Rows().Integer("Money", "Coins", CheatInput::AboveZero, [this](int coins) { SetMoney(coins); });
        Rows().Integer(
            "Shells", "Shells", CheatInput::AboveZero,
            [this](int shells) { Use<AquariumPlayerSettings>().SetShellsCount(shells); });
        auto& energy = Use<DepthSecretsEnergyRepository>();
        Rows().Integer(
            "Energy", "Energy", CheatInput::AboveZero,
            [&energy](int value) { energy.ChangeEnergy(value - energy.CurrentEnergy()); });
    }

private:
    void SetMoney(int coins)
    {
        auto& player = Use<PlayerSettings>();
        player.TryChangeCoinsCount(
            coins - player.CoinsCount, BiAnalyticsHelper::BuildIncomeParameters(
                                           "cheat", CurrencySourceType::Meta, CurrencyMonetizationType::Free));
        Use<CoinsCounterService>().Validate();
    }
};

class AddFoundWordCheatsView : public CheatsView<FoundWordsPlayerSettings, RemoteConfigService>
{
public:
    void Initialize() override
    {
        Rows().Field("MainWord", "Word", [this](InputField& field) { AddWord(field, false); }, "Add");
        Rows().Field("BonusWord", "Extra word", [this](InputField& field) { AddWord(field, true); }, "Add");
    }

private:
    void AddWord(InputField& field, bool isExtraWord)
    {
        const std::string word = ToLower(TrimWhiteSpace(field.Text()));
        if (word.empty() || !std::ranges::all_of(ToLetters(word), IsLetter))
        {
            PlayErrorAnimation(field);
            return;
        }
        Use<FoundWordsPlayerSettings>().AddLastFoundWord(
            word, isExtraWord, Use<RemoteConfigService>().ShowLastFoundWordCount());
        field.SetText("");
    }
};

class DictionaryCheatsView : public CheatsView<FoundWordsPlayerSettings, BonusWordsController>
{
public:
    void Initialize() override
    {
        _wins = AddCount("Wins", "Prizes won", Use<FoundWordsPlayerSettings>().CountOfBonusWordsWins);
        _progress =
            AddCount("Progress", "Words in the bottle", Use<FoundWordsPlayerSettings>().CurrentBonusWordsProgreess);
    }

    void OnEnable() override
    {
        if (!_progress)
            return;
        _wins->SetText(std::to_string(Use<FoundWordsPlayerSettings>().CountOfBonusWordsWins));
        _progress->SetText(std::to_string(Use<FoundWordsPlayerSettings>().CurrentBonusWordsProgreess));
    }

private:
    InputField& AddCount(const std::string& name, const std::string& label, Saved<int>& count)
    {
        return Rows().Integer(
            name, label, CheatInput::FromZero,
            [this, &count](int value)
            {
                count = value;
                Use<BonusWordsController>().Recalculate();
            });
    }

    Ref<InputField> _wins;
    Ref<InputField> _progress;
};

class RaitingCheatsView : public CheatsView<PlayerProgressSettings, GlobalEventManager>
{
public:
    void Initialize() override
    {
        _month = Rows().Integer(
            "Month", "This month", CheatInput::Silent,
            [this](int score) { Use<PlayerProgressSettings>().RatingMonthScore = score; });
        _total = Rows().Integer(
            "Total", "In all", CheatInput::Silent,
            [this](int score)
            {
                Use<PlayerProgressSettings>().RatingScore = score;
                Use<GlobalEventManager>().OnPlayerSettingsRestored(true);
            });
    }

    void Setup() override
    {
        _month->SetText(std::to_string(Use<PlayerProgressSettings>().RatingMonthScore));
        _total->SetText(std::to_string(Use<PlayerProgressSettings>().RatingScore));
    }

private:
    Ref<InputField> _month;
    Ref<InputField> _total;
};

class SegmentSelectCheatsView : public CheatsView<SegmentationPlayerSettings, GlobalEventManager, LocalizationUtils>
{
public:
    void Initialize() override
    {
        _segments = Rows().EnumChoice(
            "Segment", "In this language", SkillSegmentType::None,
            [this](SkillSegmentType segment) { Use<SegmentationPlayerSettings>().SetSegment(_locale, segment); });
        Use<GlobalEventManager>().OnLocaleChanged.Add(this, &SegmentSelectCheatsView::OnLocaleChanged);
    }

    void Setup() override { OnLocaleChanged(Use<LocalizationUtils>().GetLocaleName()); }

private:
    void OnLocaleChanged(const std::string& locale)
    {
        _locale = locale;
        _segments->SetValueWithoutNotify(int(Use<SegmentationPlayerSettings>().GetSegment(locale)));
    }

    Ref<Dropdown> _segments;
    std::string _locale;
};

void AddPlayerCheats(CheatDialogPage& page)
{
    page.AddView<MainParamsCheatsView>("Level and goods");
    page.AddView<AddFoundWordCheatsView>("Dictionary");
    page.AddView<DictionaryCheatsView>("Extra words");
    page.AddView<RaitingCheatsView>("Rating");
    page.AddView<SegmentSelectCheatsView>("Skill segment");
}
