#include "game/daily/CollectionItemsConfigs.h"
#include "kit/goods/InventoryItemsSpriteConfig.h"

#include <gtest/gtest.h>

TEST(GoodsTest, AllButRetiredOnesHaveAPicture)
{
    for (const ContainerItemType type : EnumValues<ContainerItemType>())
    {
        const bool hasNone = type == ContainerItemType::Nothing || EnumName(type).starts_with("Deleted");
        if (hasNone)
            EXPECT_THROW(InventoryItemsSpriteConfig::GetContainerItemSprite(type), MissingKey) << EnumName(type);
        else
            EXPECT_NE(InventoryItemsSpriteConfig::GetContainerItemSprite(type), "") << EnumName(type);
    }
    EXPECT_EQ(InventoryItemsSpriteConfig::GetInventoryItemSprite(ItemType::Hint3), "icons/hint-jellyfish");
    EXPECT_EQ(InventoryItemsSpriteConfig::GetInventoryItemSprite(ItemType::PurchaseSpin), "icons/spin");
}

TEST(GoodsTest, FindsComeInTheirOwnOrder)
{
    const std::vector<CollectionSetConfig> collections{
        {.CollectionId = "a", .Items = {{"a0"}, {"a1"}, {"a2"}}},
        {.CollectionId = "b", .Items = {{"b0"}, {"b1"}, {"b2"}}}};
    const CollectionOrderConfig order{{0, 4, 2}};
    EXPECT_EQ(order.GetItemsOrder(collections), (std::vector<std::string>{"a0", "b1", "a2", "a1", "b0", "b2"}));
    EXPECT_EQ((CollectionOrderConfig{{6, -1, 5}}.GetItemsOrder(collections).front()), "b2");
}
