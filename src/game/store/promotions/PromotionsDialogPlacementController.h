#pragma once

#include "game/placements/BaseDialogPlacementController.h"
#include "game/store/promotions/PromotionConfigProvidersFactory.h"

class AppAnalytics;
class EconomySettings;
class GlobalEventManager;
class IEventMachinePromotionsProvider;
class IPromotionEvents;
class PromotionDialogsFactory;
class PromotionDialogsPlacementsRemoteConfig;
class PromotionsPlayerSettings;
class SaleController;

// Never holds while a sale runs, and may ask which sale was the last: [PreviousSaleId].
class SaleCondition : public Condition
{
public:
    SaleCondition(std::string_view text, const SaleController& sales) : Condition(text), _saleController(sales) {}

    bool IsMatch(const ConditionArguments& arguments) const override;

private:
    const SaleController& _saleController;
};

// Shows promotions at their moments: first those of running events, then the others, and of each the first whose
// condition holds. It counts how often each was shown and refused, for conditions to ask.
class PromotionsDialogPlacementController : public BaseDialogPlacementController
{
public:
    PromotionsDialogPlacementController(
        DialogPlacementsArgumentCollector& arguments, const PromotionListRemoteConfig& list,
        const PromotionDialogsPlacementsRemoteConfig& placements, const StoreBundleRemoteConfig& bundles,
        EconomySettings& economy, const SaleController& sales, PromotionDialogsFactory& dialogs,
        const IEventMachinePromotionsProvider& eventPromotions, IPromotionEvents& promotionEvents,
        PromotionsPlayerSettings& settings, PlayerSettings& player, const MyDtTime& time, AppAnalytics& analytics,
        GlobalEventManager& events);

    // The last one that was asked for; None after new documents.
    DialogPlacementType PreviousPlacement = DialogPlacementType::None;

    BaseDialogController* TriggerPlacement(DialogPlacementType placement, ConditionArguments arguments = {}) override;
    // Opens it whatever its conditions say; null for an unknown one.
    BaseDialogController* CreateDialog(const std::string& promotionId, DialogPlacementType placement) override;

    std::vector<PromotionPtr> PromotionConfigsList() const { return _configFactory.GetConfigs(); }
    std::vector<std::string> GetOfferIds(const std::string& promotionId) const;

    void OnPromotionRefused(const std::string& promotionId);
    // The refusals of its promotion are forgotten, and those of the whole group.
    void OnPromotionSold(const std::string& offerId);

protected:
    std::shared_ptr<const Condition> MakeCondition(const PlacementConfig& entry) const override;

private:
    void UpdateController();
    void AddOfferArguments();
    std::vector<Candidate> CandidatesOfEvents(const std::vector<Candidate>& all);
    void ClearRefusals(const std::string& promotionId);

    const PromotionListRemoteConfig& _list;
    const PromotionDialogsPlacementsRemoteConfig& _placementsConfig;
    const StoreBundleRemoteConfig& _bundles;
    const EconomySettings& _economy;
    const SaleController& _saleController;
    PromotionDialogsFactory& _dialogFactory;
    const IEventMachinePromotionsProvider& _promotionsProvider;
    IPromotionEvents& _promotionEvents;
    PromotionsPlayerSettings& _settings;
    PlayerSettings& _player;
    const MyDtTime& _time;
    AppAnalytics& _analytics;

    PromotionConfigProvidersFactory _configFactory;
    // Of the list and of the placements.
    std::vector<std::optional<JsonConfigVersion>> _appliedVersions;
};
