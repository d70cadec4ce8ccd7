#include "bi/BiEventsEnums.h"

#include <span>

namespace Bi::BiEventsEnums
{
namespace
{
std::string TextAt(std::span<const char* const> texts, int value)
{
    return value >= 0 && size_t(value) < texts.size() ? texts[size_t(value)] : std::to_string(value);
}
}

std::string ToString(MonetizationTypes type)
{
    static constexpr const char* texts[] = {"free", "rewarded", "iap"};
    return TextAt(texts, int(type));
}

std::string ToString(SourceTypes type)
{
    static constexpr const char* texts[] = {"meta",  "core",       "daily_level", "event",  "daily_bonus",
                                            "spins", "piggy_bank", "shop",        "offers", "skip_level"};
    return TextAt(texts, int(type));
}

std::string ToString(CurrencyTypes type)
{
    static constexpr const char* texts[] = {
        "coins",
        "hint_open_first_letter",
        "hint_open_several_letters",
        "hint_open_any_letter",
        "wheel_spin",
        "element_of_collection",
        "auto_opener",
        "auto_opener_unlimited",
        "hint_magnet",
        "hint_cancel",
        "hint_shuffle",
        "hint_clear",
        "lives",
        "hint_extra_slot",
        "battle_ticket",
        "hint_show_meaning",
        "hint_help",
        "hint_undo",
        "hint_joker",
        "hint_wand"};
    return TextAt(texts, int(type));
}
}
