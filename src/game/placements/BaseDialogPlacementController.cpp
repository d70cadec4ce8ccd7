#include "game/placements/BaseDialogPlacementController.h"

#include "base/log/Dbg.h"
#include "base/log/ExceptionLog.h"
#include "kit/application/Consts.h"
#include "kit/dialogs/BaseDialogController.h"

void BaseDialogPlacementController::FillConditions(const Placements& config)
{
    _placements.clear();
    for (const auto& [name, entries] : config)
    {
        const auto placement = TryParseEnum<DialogPlacementType>(name);
        if (!placement)
            continue;
        _placements[*placement].clear();
        for (const PlacementConfig& entry : entries)
            Guarded(
                "condition of " + entry.Id,
                [&] { _placements[*placement].push_back({entry.Id, MakeCondition(entry)}); });
    }
}

BaseDialogController* BaseDialogPlacementController::TriggerAndMemorizePlacement(
    DialogPlacementType placement, const ConditionArguments& arguments)
{
    BaseDialogController* dialog = TriggerPlacement(placement, arguments);
    _previousPlacement = placement;
    return dialog;
}

BaseDialogController* BaseDialogPlacementController::TriggerPlacement(
    DialogPlacementType placement, ConditionArguments arguments)
{
    UpdateArgs(arguments);
    Dbg::Log(Consts::PromotionsTag, "TriggerPlacement:", EnumName(placement));
    return TriggerDialogs(placement, CandidatesOf(placement), arguments);
}

std::shared_ptr<const Condition> BaseDialogPlacementController::MakeCondition(const PlacementConfig& entry) const
{
    return std::make_shared<Condition>(entry.Condition);
}

std::vector<BaseDialogPlacementController::Candidate> BaseDialogPlacementController::CandidatesOf(
    DialogPlacementType placement) const
{
    const auto found = _placements.find(placement);
    return found == _placements.end() ? std::vector<Candidate>() : found->second;
}

void BaseDialogPlacementController::UpdateArgs(ConditionArguments& arguments) const
{
    arguments.Set("PreviousPlacement", EnumName(_previousPlacement));
}

BaseDialogController* BaseDialogPlacementController::TriggerDialogs(
    DialogPlacementType placement, const std::vector<Candidate>& candidates, const ConditionArguments& arguments)
{
    for (const Candidate& candidate : candidates)
    {
        if (!IsMatch(candidate, arguments))
            continue;
        BaseDialogController* dialog = CreateDialog(candidate.Id, placement);
        if (!dialog)
            return nullptr;
        _argumentCollector.SetArgument("PlacementShown:" + EnumName(placement), true);
        Dbg::Log(Consts::PromotionsTag, "Dialog:", dialog->GetNode().Name());
        return dialog;
    }
    return nullptr;
}

// A condition that uses an unknown name or compares values of different types counts as false.
bool BaseDialogPlacementController::IsMatch(const Candidate& candidate, const ConditionArguments& arguments) const
{
    Dbg::Log(Consts::PromotionsTag, "\tID: " + candidate.Id);
    bool isMatch = false;
    Guarded(
        "condition of " + candidate.Id,
        [&]
        {
            ConditionArguments all = _argumentCollector.GetArguments(candidate.Condition->GetArgumentNames());
            for (const auto& [name, value] : arguments)
                all.Set(name, value);
            isMatch = candidate.Condition->IsMatch(all);
        });
    Dbg::Log(Consts::PromotionsTag, isMatch ? "\tConditions IsMatch: TRUE" : "\tConditions IsMatch: FALSE");
    return isMatch;
}
