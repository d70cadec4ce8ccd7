#include "game/store/promotions/PromotionsDialogPlacementController.h"

#include "base/log/Dbg.h"
#include "base/text/Format.h"
#include "game/analytics/AppAnalytics.h"
#include "game/placements/PromotionDialogsPlacementsRemoteConfig.h"
#include "game/store/offers/EconomySettings.h"
#include "game/store/promotions/EventMachinePromotionsProvider.h"
#include "game/store/promotions/PromotionDialogsFactory.h"
#include "game/store/promotions/PromotionsPlayerSettings.h"
#include "game/store/promotions/SaleController.h"
#include "kit/application/Consts.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/player/PlayerSettings.h"

bool SaleCondition::IsMatch(const ConditionArguments& arguments) const
{
    if (_saleController.HasActiveSale())
        return false;
    ConditionArguments all = arguments;
    all.Set("PreviousSaleId", _saleController.PreviousSalePromotionId());
    return Condition::IsMatch(all);
}

PromotionsDialogPlacementController::PromotionsDialogPlacementController(
    DialogPlacementsArgumentCollector& arguments, const PromotionListRemoteConfig& list,
    const PromotionDialogsPlacementsRemoteConfig& placements, const StoreBundleRemoteConfig& bundles,
    EconomySettings& economy, const SaleController& sales, PromotionDialogsFactory& dialogs,
    const IEventMachinePromotionsProvider& eventPromotions, IPromotionEvents& promotionEvents,
    PromotionsPlayerSettings& settings, PlayerSettings& player, const MyDtTime& time, AppAnalytics& analytics,
    GlobalEventManager& events)
    : BaseDialogPlacementController(arguments),
      _list(list),
      _placementsConfig(placements),
      _bundles(bundles),
      _economy(economy),
      _saleController(sales),
      _dialogFactory(dialogs),
      _promotionsProvider(eventPromotions),
      _promotionEvents(promotionEvents),
      _settings(settings),
      _player(player),
      _time(time),
      _analytics(analytics)
{
    UpdateController();
    events.OnRemoteDataFetched.Add(this, &PromotionsDialogPlacementController::UpdateController);
}

// The catalogue listens to the same event and is already up to date. Promotions are rebuilt even if their list is
// unchanged, because the shop's bundles may have changed.
void PromotionsDialogPlacementController::UpdateController()
{
    _configFactory = PromotionConfigProvidersFactory(_list, _bundles);
    AddOfferArguments();

    const std::vector versions{_list.Version(), _placementsConfig.Version()};
    if (std::exchange(_appliedVersions, versions) == versions)
        return;
    _analytics.TrackPromotionConfigApplied(_placementsConfig.Version().value_or(JsonConfigVersion()).ToString());
    FillConditions(_placementsConfig.GetConfigData());
    for (const auto& [name, entries] : _placementsConfig.GetConfigData())
        if (TryParseEnum<DialogPlacementType>(name))
            Dbg::Log(Format("[FillConditions]: {0}: {1}", name, entries.size()));
    PreviousPlacement = DialogPlacementType::None;
    Arguments().SetOfferList(_list.GetPromotionConfigs());
}

void PromotionsDialogPlacementController::AddOfferArguments()
{
    for (const OfferPtr& offer : _economy.AllPaymentConfigs())
        Arguments().AddArgumentCallback(
            "IapOffer:" + offer->OfferId(), &_player,
            [id = offer->OfferId()](PlayerSettings& player) { return player.IAPCount(id).Get(); });
}

std::shared_ptr<const Condition> PromotionsDialogPlacementController::MakeCondition(const PlacementConfig& entry) const
{
    if (dynamic_cast<const ITemporalOffer*>(_list.Find(entry.Id)))
        return std::make_shared<SaleCondition>(entry.Condition, _saleController);
    return BaseDialogPlacementController::MakeCondition(entry);
}

BaseDialogController* PromotionsDialogPlacementController::TriggerPlacement(
    DialogPlacementType placement, ConditionArguments arguments)
{
    if (!HasPlacement(placement))
        return nullptr;
    std::vector<Candidate> candidates = CandidatesOf(placement);
    UpdateArgs(arguments);
    PreviousPlacement = placement;
    if (BaseDialogController* dialog = TriggerDialogs(placement, CandidatesOfEvents(candidates), arguments))
        return dialog;
    std::erase_if(candidates, [&](const Candidate& one) { return _promotionsProvider.IsUseEventMachine(one.Id); });
    return TriggerDialogs(placement, candidates, arguments);
}

std::vector<BaseDialogPlacementController::Candidate> PromotionsDialogPlacementController::CandidatesOfEvents(
    const std::vector<Candidate>& all)
{
    std::vector<Candidate> candidates;
    for (const EventMechanicType event : _promotionEvents.UpdatePromotionEvents())
    {
        const std::optional<std::string> id = _promotionsProvider.GetPromotionId(event);
        const auto found = id ? std::ranges::find(all, *id, &Candidate::Id) : all.end();
        if (found != all.end())
            candidates.push_back(*found);
    }
    return candidates;
}

BaseDialogController* PromotionsDialogPlacementController::CreateDialog(
    const std::string& promotionId, DialogPlacementType placement)
{
    const PromotionPtr promotion = _configFactory.CreateConfig(promotionId);
    if (!promotion || promotion->PurchasingInfoList().empty())
    {
        Dbg::LogWarning(Consts::PromotionsTag, "There is nothing to offer for", promotionId);
        return nullptr;
    }
    PromotionOfferSettings shows = _settings.OfferShowSettings(promotionId);
    ++shows.ShowCount;
    shows.LastShowDate = _time.UtcNow();
    _settings.OfferShowSettings(promotionId) = shows;
    return &_dialogFactory.GetDialog(promotion, placement);
}

std::vector<std::string> PromotionsDialogPlacementController::GetOfferIds(const std::string& promotionId) const
{
    return _configFactory.GetOfferIds(promotionId);
}

void PromotionsDialogPlacementController::OnPromotionRefused(const std::string& promotionId)
{
    PromotionOfferSettings shows = _settings.OfferShowSettings(promotionId);
    ++shows.RefuseCount;
    _settings.OfferShowSettings(promotionId) = shows;
}

void PromotionsDialogPlacementController::OnPromotionSold(const std::string& offerId)
{
    const std::string* promotionId = _configFactory.GetPromotionId(offerId);
    if (!promotionId)
        return;
    const std::string group = _configFactory.CreateConfig(*promotionId)->PromotionGroup();
    if (group.empty())
        return ClearRefusals(*promotionId);
    for (const IPromotionConfig* record : _list.GetPromotionConfigs())
        if (record->Group == group)
            ClearRefusals(record->Id);
}

void PromotionsDialogPlacementController::ClearRefusals(const std::string& promotionId)
{
    PromotionOfferSettings shows = _settings.OfferShowSettings(promotionId);
    shows.RefuseCount = 0;
    _settings.OfferShowSettings(promotionId) = shows;
}
