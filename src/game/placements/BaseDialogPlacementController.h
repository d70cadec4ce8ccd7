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

    // Returns the dialog that was opened, or null. Conditions at the next placement can refer to this one.
    BaseDialogController* TriggerAndMemorizePlacement(
        DialogPlacementType placement, const ConditionArguments& arguments = {});
    // Does the same for moments that later conditions should not see as the previous placement.
    virtual BaseDialogController* TriggerPlacement(DialogPlacementType placement, ConditionArguments arguments = {});

protected:
    using Placements = OrderedMap<std::string, std::vector<PlacementConfig>>;

    struct Candidate
    {
        std::string Id;
        std::shared_ptr<const ::Condition> Condition;
    };

    // Entries with an invalid condition are logged and skipped. Placements that this version does not know are skipped.
    void FillConditions(const Placements& config);
    virtual std::shared_ptr<const Condition> MakeCondition(const PlacementConfig& entry) const;
    // True even if the placement's list is empty.
    bool HasPlacement(DialogPlacementType placement) const { return _placements.contains(placement); }
    std::vector<Candidate> CandidatesOf(DialogPlacementType placement) const;
    // Adds the previous placement.
    void UpdateArgs(ConditionArguments& arguments) const;
    // Stops at the first candidate whose condition is true, even if that one opens nothing.
    BaseDialogController* TriggerDialogs(
        DialogPlacementType placement, const std::vector<Candidate>& candidates, const ConditionArguments& arguments);
    // Null if there is nothing to open for the id.
    virtual BaseDialogController* CreateDialog(const std::string& id, DialogPlacementType placement) = 0;

    DialogPlacementsArgumentCollector& Arguments() const { return _argumentCollector; }

private:
    bool IsMatch(const Candidate& candidate, const ConditionArguments& arguments) const;

    DialogPlacementsArgumentCollector& _argumentCollector;
    std::map<DialogPlacementType, std::vector<Candidate>> _placements;
    DialogPlacementType _previousPlacement = DialogPlacementType::None;
};
