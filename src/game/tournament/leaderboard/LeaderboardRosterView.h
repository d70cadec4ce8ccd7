#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "game/tournament/leaderboard/LeaderboardRosterDocument.h"

class DialogsManager;
class Image;
class LocalizationUtils;
class PinnedRow;
class ScrollView;
class SoundManager;
class TranslitService;

// A ranked row with a crown for the first place. The player's own row opens their profile.
class LeaderboardRosterElementView : public Component
{
public:
    static LeaderboardRosterElementView& Build(Node& parent);

    void SetupView(int place, const RosterElement& playerData, bool isPlayer, bool isWorld);

private:
    void OpenPlayerProfile();

    Ref<Image> _crownImage;
    Service<const LocalizationUtils> _texts;
    Service<const TranslitService> _translitService;
    Service<DialogsManager> _dialogs;
};

// The list of the leaderboard. Its visible rows appear and disappear one after another.
class LeaderboardRosterView : public Component
{
public:
    static LeaderboardRosterView& Build(Node& column);

    void FillRoster(
        const LeaderboardRosterDocument& document, const std::string& userId, int playerScore, bool isWorld);
    void ClearRoster();
    Sequence AnimateRosterShow();
    Sequence AnimateRosterHide();

    void OnResize() override { UpdateVisibility(); }

private:
    LeaderboardRosterElementView& GetRow(int index);
    void UpdateVisibility();
    ScrollView& List() const;

    // Rows beyond _count are kept for a longer list.
    std::vector<Ref<LeaderboardRosterElementView>> _elementsCache;
    int _count = 0;
    Ref<PinnedRow> _pinned;
    Ref<LeaderboardRosterElementView> _playerRosterElement;
    Service<SoundManager> _sounds;
};
