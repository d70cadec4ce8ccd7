#pragma once

#include "game/placements/BaseDialogPlacementController.h"

class DialogsManager;
class PlacementsPlayerSettings;

// Opens the game's own dialogs at the placements that the configuration assigns to them.
class CustomDialogPlacementController : public BaseDialogPlacementController
{
public:
    CustomDialogPlacementController(
        StaticDialogsPlacementsRemoteConfig& config, DialogPlacementsArgumentCollector& arguments,
        DialogsManager& dialogs, PlacementsPlayerSettings& settings, const MyDtTime& time);

protected:
    BaseDialogController* CreateDialog(const std::string& id, DialogPlacementType placement) override;

private:
    void OnConfig(const Placements& config);
    void AddDialogArguments(const std::string& id);

    DialogsManager& _dialogs;
    PlacementsPlayerSettings& _settings;
    const MyDtTime& _time;
};
