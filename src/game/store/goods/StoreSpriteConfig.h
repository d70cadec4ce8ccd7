#pragma once

#include "kit/goods/ContainerItemType.h"

#include <string>

// The pictures of offers.
namespace StoreSpriteConfig
{
// More coins make a larger heap. Empty for goods that have no picture.
std::string GetGoodsSprite(ContainerItemType kind, int amount);
// The picture that the document names, or else a chest.
std::string GetBundleSprite(const std::string& bundleIcon);
}
