#pragma once

// The texts of a promotion are registered under its id plus a postfix. Its OfferViewData returns them by key.
namespace PromotionsViewHelper
{
constexpr const char* TitlePostfix = ".promotion.title";
constexpr const char* NamePostfix = ".promotion.name";
constexpr const char* DescriptionPostfix = ".promotion.descripton";
constexpr const char* StickerTextPostfix = ".promotion.sticker.text";
constexpr const char* MultiplierTextPostfix = ".promotion.multiplier.text";

constexpr const char* NameKey = "name";
constexpr const char* TitleKey = "title";
constexpr const char* DescriptionKey = "description";
constexpr const char* StickerTextKey = "sticker_text";
constexpr const char* MultiplierTextKey = "multiplier_text";
constexpr const char* BundleIconKey = "bundle_icon";
constexpr const char* StickerIconKey = "sticker_icon";
constexpr const char* NeedShowHeaderRibbonKey = "show_header_ribbon";
}
