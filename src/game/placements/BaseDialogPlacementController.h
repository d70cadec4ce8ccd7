#pragma once

#include "game/placements/DialogPlacementsArgumentCollector.h"
#include "game/placements/DialogPlacementType.h"
#include "game/placements/PlacementsRemoteConfig.h"

class BaseDialogController;

// Opens dialogs by conditions from the configuration: at each placement the first candidate whose condition holds.
class BaseDialogPlacementController : public Object
{
public:
    explicit BaseDialogPlacementController(DialogPlacementsArgumentCollector& arguments) : _argumentCollector(arguments)
    {
    }

    // The open dialog, or null. Conditions may ask for the placement before.
    BaseDialogController* TriggerAndMemorizePlacement(
        DialogPlacementType placement, const ConditionArguments& arguments = {});
    // For moments that do not count as the placement before.
    virtual BaseDialogController* TriggerPlacement(DialogPlacementType placement, ConditionArguments arguments = {});

protected:
    using Placements = OrderedMap<std::string, std::vector<PlacementConfig>>;

    struct Candidate
    {
        std::string Id;
        std::shared_ptr<const ::Condition> Condition;
    };

    // Entries with a broken condition are logged and left out, so are placements that this game does not know.
    void FillConditions(const Placements& config);
    virtual std::shared_ptr<const Condition> MakeCondition(const PlacementConfig& entry) const;
    // Also when its list is empty.
    bool HasPlacement(DialogPlacementType placement) const { return _placements.contains(placement); }
    std::vector<Candidate> CandidatesOf(DialogPlacementType placement) const;
    // Adds the placement before.
    void UpdateArgs(ConditionArguments& arguments) const;
    // The first candidate whose condition holds ends the search, also when it opens nothing.
    BaseDialogController* TriggerDialogs(
        DialogPlacementType placement, const std::vector<Candidate>& candidates, const ConditionArguments& arguments);
    // Null when there is nothing behind the id.
    virtual BaseDialogController* CreateDialog(const std::string& id, DialogPlacementType placement) = 0;

    DialogPlacementsArgumentCollector& Arguments() const { return _argumentCollector; }

private:
    bool IsMatch(const Candidate& candidate, const ConditionArguments& arguments) const;

    DialogPlacementsArgumentCollector& _argumentCollector;
    std::map<DialogPlacementType, std::vector<Candidate>> _placements;
    DialogPlacementType _previousPlacement = DialogPlacementType::None;
};
