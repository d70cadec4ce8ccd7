#pragma once

#include "base/objects/Object.h"
#include "bi/record/IProperty.h"

#include <functional>

enum class ItemType : int;

class BiAnalyticsHelper;
class InventoryPlayerSettings;
class PlayerProgressSettings;
class PlayerSettings;
class SegmentationPlayerSettings;

namespace PropertyKeys
{
constexpr const char* Coins = "coins_balance";
constexpr const char* Hint_1 = "hint_open_first_letter_balance";
constexpr const char* Hint_2 = "hint_open_any_letter_balance";
constexpr const char* Hint_3 = "hint_open_several_letters_balance";
constexpr const char* Hint_4 = "auto_openers_balance";
constexpr const char* Spins = "spins";
constexpr const char* Language = "language";
constexpr const char* LevelNumber = "level_number";
constexpr const char* ComboPoints = "skill_points";
constexpr const char* ChosenSkillLevel = "chosen_skill_level";
constexpr const char* FirestoreId = "firestore_id";
}

// What every record for our server says about the player. Each value is read when the record is formed.
class GameStateProperties : public Object
{
public:
    using Property = std::unique_ptr<Bi::IProperty>;

    GameStateProperties(
        const PlayerSettings& player, const InventoryPlayerSettings& inventory, const PlayerProgressSettings& progress,
        const SegmentationPlayerSettings& segments, const BiAnalyticsHelper& helper)
        : _player(player),
          _inventory(inventory),
          _progress(progress),
          _segments(segments),
          _helper(helper)
    {
    }

    // All properties that make up the player's state, in the order in which a record contains them.
    Bi::Properties CreateAll() const;

    Property CoinsProperty() const;
    Property ItemsProperty(const std::string& key, ItemType type) const;
    // Counts free and purchased spins together.
    Property SpinItemsProperty() const;
    Property ComboPointsProperty() const;
    Property LanguageProperty() const;
    Property LevelNumberProperty() const;
    Property ChosenSkillLevelProperty() const;
    // Not part of CreateAll, because the client adds the player's cloud id to records itself.
    static Property FirestoreIdProperty(std::function<std::string()> userId);

private:
    const PlayerSettings& _player;
    const InventoryPlayerSettings& _inventory;
    const PlayerProgressSettings& _progress;
    const SegmentationPlayerSettings& _segments;
    const BiAnalyticsHelper& _helper;
};
