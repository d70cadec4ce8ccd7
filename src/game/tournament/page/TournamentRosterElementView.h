#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "game/tournament/week/TournamentUtils.h"

class Image;
class LocalizationUtils;
class SoundManager;
class TranslitService;

// One line of a room's roster.
struct TournamentRosterEntry
{
    int Place = 0;
    std::string UserId;
    UserShortSnapshot Snapshot;
    bool IsPlayer = false;
    TournamentRewardType RewardType = TournamentRewardType::ThirdCoins;
    LeagueChangeType ChangeType = LeagueChangeType::None;
    int CurrentLeague = 0;
    int MaxLeague = 0;
};

// A ranked row with the prize of its place, and the league that the place leads to.
class TournamentRosterElementView : public Component
{
public:
    // It fills its parent, and is a button.
    static TournamentRosterElementView& Build(Node& parent);

    void Setup(const TournamentRosterEntry& entry);
    Node& Prize() const;
    Sequence AnimatePunchPrize();

    // The same four digits for an id on every device.
    static int GetStableDigits(const std::string& userId);

private:
    std::string GetRivalName(const TournamentRosterEntry& entry) const;
    std::string GetHiddenPlayerName(const std::string& userId) const;
    void SetLeagueChange(LeagueChangeType type, int currentLeague, int maxLeague);

    Ref<Image> _trophyImage;
    Ref<Image> _arrowImage;
    Ref<Image> _prizeImage;
    Service<const LocalizationUtils> _texts;
    Service<const TranslitService> _translitService;
    Service<SoundManager> _sounds;
};
