#pragma once

#include "kit/goods/ItemType.h"

#include <string>

// The rows from which a tool puts a deep link together. The game reads none of them.
struct CollectionsTable
{
    std::string Item;
    bool IsActive = false;
};

struct InventoryTable
{
    ItemType ItemName{};
    int Amount = 0;
};

struct LevelsTable
{
    std::string Locale;
    int Score = 0;
};
