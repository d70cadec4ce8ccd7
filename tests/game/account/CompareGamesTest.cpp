#include "game/account/save/CompareGames.h"
#include "game/store/purchases/PurchasesPlayerSettings.h"

#include <gtest/gtest.h>

TEST(CompareGamesTest, TheGameThatKnowsMoreGoesOn)
{
    using enum CopyVerdict;
    struct Case
    {
        const char* What;
        ComparedGames Games;
        CopyVerdict Verdict;
    };
    const Case cases[] = {
        {"a first meeting with fewer levels", {.Levels = 3, .CopyLevels = 40, .CopyRevision = 7}, TakeCopy},
        {"with more", {.Levels = 40, .CopyLevels = 3, .CopyRevision = 7}, SaveGame},
        {"with as many", {.Levels = 40, .CopyLevels = 40, .CopyRevision = 7, .HasUnsaved = true}, KeepGame},
        {"with as many, and less of all else",
         {.Levels = 40, .CopyLevels = 40, .CopyRevision = 7, .IsCopyRicher = true},
         TakeCopy},
        {"with more, which another account keeps",
         {.Levels = 40, .CopyLevels = 3, .CopyRevision = 7, .IsKeptElsewhere = true},
         TakeCopy},
        {"a new account", {.Levels = 40, .IsKeptElsewhere = true, .IsCopyThere = false}, SaveGame},
        {"a new player in a new account", {.IsCopyThere = false}, KeepGame},

        {"nothing has happened", {.Levels = 40, .CopyLevels = 40, .CopyRevision = 7, .KnownRevision = 7}, KeepGame},
        {"only here",
         {.Levels = 40, .CopyLevels = 40, .CopyRevision = 7, .KnownRevision = 7, .HasUnsaved = true},
         SaveGame},
        {"a new level here",
         {.Levels = 41, .CopyLevels = 40, .CopyRevision = 7, .KnownRevision = 7, .HasUnsaved = true},
         SaveGame},
        {"only there", {.Levels = 40, .CopyLevels = 40, .CopyRevision = 8, .KnownRevision = 7}, TakeCopy},
        {"here and there",
         {.Levels = 40, .CopyLevels = 40, .CopyRevision = 8, .KnownRevision = 7, .HasUnsaved = true},
         SaveGame},
        {"a gift here, an evening there",
         {.Levels = 40,
          .CopyLevels = 40,
          .CopyRevision = 8,
          .KnownRevision = 7,
          .HasUnsaved = true,
          .IsCopyRicher = true},
         TakeCopy},
        {"the day's gift here, a purchase there",
         {.Levels = 40,
          .CopyLevels = 40,
          .CopyRevision = 8,
          .KnownRevision = 7,
          .HasUnsaved = true,
          .HasOnlyGift = true},
         TakeCopy},
        {"here and there, and further there",
         {.Levels = 40, .CopyLevels = 41, .CopyRevision = 8, .KnownRevision = 7, .HasUnsaved = true},
         TakeCopy},
        {"repaired there to fewer levels",
         {.Levels = 40, .CopyLevels = 35, .CopyRevision = 8, .KnownRevision = 7},
         TakeCopy},
        {"the database was put back to fewer levels",
         {.Levels = 40, .CopyLevels = 35, .CopyRevision = 5, .KnownRevision = 7},
         SaveGame},
        {"to as many",
         {.Levels = 40,
          .CopyLevels = 40,
          .CopyRevision = 5,
          .KnownRevision = 7,
          .HasUnsaved = true,
          .IsCopyRicher = true},
         SaveGame},
        {"and another device has spent an evening there since",
         {.Levels = 40, .CopyLevels = 40, .CopyRevision = 5, .KnownRevision = 7, .IsCopyRicher = true},
         TakeCopy},
        {"to the time before this account", {.Levels = 40, .KnownRevision = 7, .IsCopyThere = false}, SaveGame},
        {"an earlier version has written over this game",
         {.Levels = 40, .CopyLevels = 39, .CopyRevision = 8, .KnownRevision = 7, .IsCopyFromCarefulVersion = false},
         SaveGame},
        {"it has played further",
         {.Levels = 40, .CopyLevels = 41, .CopyRevision = 8, .KnownRevision = 7, .IsCopyFromCarefulVersion = false},
         TakeCopy},

        {"forced",
         {.Levels = 40,
          .CopyLevels = 35,
          .CopyRevision = 8,
          .KnownRevision = 7,
          .HasUnsaved = true,
          .IsCopyForced = true},
         TakeCopy},
        {"forced, and taken before a kill",
         {.Levels = 41,
          .CopyLevels = 35,
          .CopyRevision = 8,
          .KnownRevision = 8,
          .HasUnsaved = true,
          .IsCopyForced = true},
         SaveGame},
        {"deleted elsewhere",
         {.Levels = 40, .CopyRevision = 8, .KnownRevision = 7, .IsCopyThere = false},
         AccountIsDeleted},
        {"deleted before the first meeting", {.Levels = 40, .CopyRevision = 8, .IsCopyThere = false}, SaveGame},
    };
    for (const Case& each : cases)
        EXPECT_EQ(int(CompareGames(each.Games)), int(each.Verdict)) << each.What;
}

TEST(PurchasesSnapshotTest, AFullListHasForgottenOnlyWhatIsOlder)
{
    const auto bought = [](int day)
    { return PaidGoods{std::to_string(day), DateTime(2026, 1, 1).AddDays(day), {{ContainerItemType::Coins, 100}}}; };
    PurchasesSnapshot list;
    for (int day = 200; day > 100; --day)
    {
        EXPECT_FALSE(list.HasCredited(bought(50))) << "there is room for it";
        list.Add(bought(day));
    }
    EXPECT_TRUE(list.HasCredited(bought(150)) && list.HasCredited(bought(50)));
    EXPECT_FALSE(list.HasCredited(bought(201)));
    list.Add(bought(201));
    EXPECT_EQ(list.Paid.size(), PurchasesSnapshot::MaxCount);
    EXPECT_EQ(list.Paid.front().Id, "102");
}
