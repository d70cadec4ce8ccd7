#pragma once

#include "base/events/Callback.h"
#include "base/events/Event.h"
#include "engine/nodes/Component.h"
#include "game/levels/unlocking/ILockableElement.h"

class AppAnalytics;
class AquariumPlayerSettings;
class DialogsManager;
class LocalizationUtils;
struct Place;

// Shows the player's shells on the final screen; a tap opens the aquarium.
class GameAquariumShellsCountView : public Component, public ILockableElement
{
public:
    static GameAquariumShellsCountView& Build(Node& parent, const Place& place);
    void Construct();

    // The player has left the aquarium to earn shells.
    Event<> OnPlay;

    bool IsVisible() const { return GetNode().IsActive(); }
    // Shows the player's shells, except for those that have not reached the counter yet.
    void UpdateShellsCount(int missing = 0);
    // Where shells fly to.
    Node& Icon() const;

    void EnableViewInteraction();
    void DisableViewInteraction();

    bool ShowTutorial(const Callback<bool>& onTutorialConfirm) override;
    void ResetTutorial() override { _tutorialCursor->SetActive(false); }
    void ShowLocked(int unLockLevelId) override;
    void Unlock() override { SetLocked(false); }
    void ResetElement() override { _isEnable = false; }
    void LockBack(int) override { GetNode().SetActive(false); }

    void OnEnable() override { Refresh(); }

private:
    void Refresh();
    void SetLocked(bool isLocked);
    void OnAquariumClick();

    Service<AquariumPlayerSettings> _aquarium;
    Service<DialogsManager> _dialogs;
    Service<const LocalizationUtils> _texts;
    Service<AppAnalytics> _analytics;
    Ref<Node> _lockIcon;
    Ref<Node> _tutorialCursor;
    int _unLockLevelId = 0;
    bool _isEnable = false;
};
