#include "game/analytics/bi/GameStateProperties.h"

#include "base/text/Letters.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/analytics/skill/SegmentationPlayerSettings.h"
#include "game/progress/PlayerProgressSettings.h"
#include "game/rewards/inventory/InventoryPlayerSettings.h"
#include "kit/player/PlayerSettings.h"
#include "kit/texts/languages/GameLanguageMap.h"

namespace
{
template <class T>
class GameStateProperty : public Bi::BaseProperty<T>
{
public:
    GameStateProperty(std::string key, std::function<T()> read) : _key(std::move(key)), _read(std::move(read)) {}

    std::string_view Key() const override { return _key; }
    T Value() override { return _read(); }

private:
    const std::string _key;
    const std::function<T()> _read;
};

template <class Read>
GameStateProperties::Property PropertyOf(std::string key, Read read)
{
    return std::make_unique<GameStateProperty<decltype(read())>>(std::move(key), std::move(read));
}
}

Bi::Properties GameStateProperties::CreateAll() const
{
    Bi::Properties all;
    all.push_back(CoinsProperty());
    all.push_back(ItemsProperty(PropertyKeys::Hint_1, ItemType::Hint1));
    all.push_back(ItemsProperty(PropertyKeys::Hint_2, ItemType::Hint2));
    all.push_back(ItemsProperty(PropertyKeys::Hint_3, ItemType::Hint3));
    all.push_back(ItemsProperty(PropertyKeys::Hint_4, ItemType::Hint4));
    all.push_back(SpinItemsProperty());
    all.push_back(ComboPointsProperty());
    all.push_back(LanguageProperty());
    all.push_back(LevelNumberProperty());
    all.push_back(ChosenSkillLevelProperty());
    return all;
}

GameStateProperties::Property GameStateProperties::CoinsProperty() const
{
    return PropertyOf(PropertyKeys::Coins, [this] { return _player.CoinsCount.Get(); });
}

GameStateProperties::Property GameStateProperties::ItemsProperty(const std::string& key, ItemType type) const
{
    return PropertyOf(key, [this, type] { return _inventory.Amount(type); });
}

GameStateProperties::Property GameStateProperties::SpinItemsProperty() const
{
    return PropertyOf(
        PropertyKeys::Spins,
        [this] { return _inventory.Amount(ItemType::PurchaseSpin) + _inventory.Amount(ItemType::FreeSpin); });
}

GameStateProperties::Property GameStateProperties::ComboPointsProperty() const
{
    return PropertyOf(PropertyKeys::ComboPoints, [this] { return _progress.RatingScore.Get(); });
}

GameStateProperties::Property GameStateProperties::LanguageProperty() const
{
    return PropertyOf(PropertyKeys::Language, [this] { return GameLanguageMap::ToOriginalCode(_player.LocaleName); });
}

GameStateProperties::Property GameStateProperties::LevelNumberProperty() const
{
    return PropertyOf(PropertyKeys::LevelNumber, [this] { return _helper.LastStartedLevelId; });
}

GameStateProperties::Property GameStateProperties::ChosenSkillLevelProperty() const
{
    return PropertyOf(
        PropertyKeys::ChosenSkillLevel, [this] { return ToLower(EnumName(_segments.GetSegment(_player.LocaleName))); });
}

GameStateProperties::Property GameStateProperties::FirestoreIdProperty(std::function<std::string()> userId)
{
    return PropertyOf(PropertyKeys::FirestoreId, std::move(userId));
}
