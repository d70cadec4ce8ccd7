#pragma once

#include "game/rewards/screen/content/BaseRewardContentScreenView.h"
#include "game/tournament/LeagueChangeType.h"
#include "game/tournament/TournamentPrizeRemoteConfig.h"
#include "kit/texts/Phrase.h"

class ParticleView;

// How a week of the tournament has ended for the player.
struct TournamentOutcome
{
    struct League
    {
        LeagueType Type = LeagueType::Bronze;
        std::string Trophy = "icons/trophy";
        Phrase PrizeName;
        Color NameColor = Colors::Ink;
    };

    int Place = 0;
    League Current;
    League Next;
    LeagueChangeType Change = LeagueChangeType::None;
    Color EffectColor = Colors::Glow;
};

// TournamentController implements this.
class ITournamentOutcomeProvider
{
public:
    virtual ~ITournamentOutcomeProvider() = default;

    virtual TournamentOutcome GetOutcome() const = 0;
};

// Shows the trophy of the player's league and the place reached. When opened, it becomes the trophy of the next league.
class TournamentPrizeRewardContentScreenView : public BaseRewardContentScreenView
{
public:
    static TournamentPrizeRewardContentScreenView& Build(Node& parent);

    void SetupContent(
        const IRewardProxy& chest, Callback<> onRewardClick, RewardedPlacements rewardedPlacement) override;
    void UpdateCentralImageState(bool isOpen) override;

    std::pair<LeagueChangeType, LeagueType> GetAnalitycsParameters() const
    {
        return {_outcome.Change, _outcome.Next.Type};
    }

private:
    void PlayLeagueChange();

    OptionalService<ITournamentOutcomeProvider> _tournament;
    TournamentOutcome _outcome;
    Ref<Label> _placeText;
    Ref<Label> _trophyName;
    Ref<ParticleView> _arrows;
};
