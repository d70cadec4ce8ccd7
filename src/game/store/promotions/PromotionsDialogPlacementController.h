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

// The condition of a sale. It never holds while another sale runs, and can ask for the last one with [PreviousSaleId].
class SaleCondition : public Condition
{
public:
    SaleCondition(std::string_view text, const SaleController& sales) : Condition(text), _saleController(sales) {}

    bool IsMatch(const ConditionArguments& arguments) const override;

private:
    const SaleController& _saleController;
};

// Shows the first promotion of a placement whose condition holds; those of running events take precedence. Counts how
// often each one was shown and refused, because conditions can ask for that.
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

    // The last placement that was triggered; None after new documents.
    DialogPlacementType PreviousPlacement = DialogPlacementType::None;

    BaseDialogController* TriggerPlacement(DialogPlacementType placement, ConditionArguments arguments = {}) override;
    // Opens the dialog of a promotion whatever its condition says; null for an unknown id.
    BaseDialogController* CreateDialog(const std::string& promotionId, DialogPlacementType placement) override;

    std::vector<PromotionPtr> PromotionConfigsList() const { return _configFactory.GetConfigs(); }
    std::vector<std::string> GetOfferIds(const std::string& promotionId) const;

    void OnPromotionRefused(const std::string& promotionId);
    // Resets the refusals of the promotion that contains the offer, and of its whole group.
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
    // The versions of the promotion list and of the placements.
    std::vector<std::optional<JsonConfigVersion>> _appliedVersions;
};
