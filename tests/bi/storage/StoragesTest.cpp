#include "bi/BiFixture.h"
#include "bi/storage/backups/ContainerFilesBackup.h"
#include "bi/storage/states/StorageStatesFromFactory.h"
#include "bi/storage/states/StorageStatesLayers.h"
#include "bi/storage/states/StorageStatesPrefs.h"
#include "bi/storage/StorageLayers.h"
#include "bi/storage/StoragePrefs.h"
#include "bi/storage/values/ContainerFileSerializable.h"
#include "bi/storage/values/DataStorageValueNested.h"
#include "bi/storage/values/StorageValueState.h"

namespace
{
struct StoredShape
{
    virtual ~StoredShape() = default;
};

struct StoredSquare : StoredShape
{
    int Side = 0;

    void Fields(Archive& a) { a("side", Side); }
};

class BiStoragesTest : public BiFixture, public Bi::IGuardOperateData, public Bi::IFactoryStorageStates<int>
{
protected:
    bool CanOperateRead() const override { return IsOpen; }
    bool CanOperateWrite() const override { return IsOpen; }

    Bi::StatesPtr<int> CreateStateContainer() override
    {
        return std::make_shared<Bi::StorageStatesPrefs<int>>(Saved, Logger);
    }

    bool IsOpen = false;
    Bi::StoragePrefs Prefs{Saved};
    Preferences OtherSaved;
    Bi::StoragePrefs Other{OtherSaved};
};
}

TEST_F(BiStoragesTest, ValuesPassThroughStackedLayers)
{
    Bi::KeysCacheConcatenated keys("p.");
    Bi::StorageKeysCache named(Prefs, keys);
    Bi::StorageComposite both({&named, &Other});
    Bi::StorageCached cached(both);
    Bi::StorageGuarded storage(cached, *this);

    storage.SetInt("a", 1);
    IsOpen = true;
    EXPECT_FALSE(storage.HasInt("a"));
    EXPECT_EQ(storage.GetInt("a", 5), 5);
    EXPECT_EQ(storage.GetInt("a", 9), 5);
    storage.SetInt("a", 5);
    EXPECT_FALSE(both.Has("a"));
    cached.ClearCacheOfData();
    storage.SetInt("a", 5);
    EXPECT_EQ(Saved.GetInt("p.a") + OtherSaved.GetInt("a"), 10);

    Other.SetDateTime("date", DateTime::UnixEpoch());
    EXPECT_EQ(storage.GetDateTime("date", {}), DateTime::UnixEpoch());
    named.SetFloat("kind", 1.5f);
    Other.SetInt("kind", 3);
    EXPECT_EQ(storage.GetInt("kind", 7), 0);
    EXPECT_FALSE(Other.GetBool("kind", true));
    EXPECT_EQ(storage.GetString("missing", std::nullopt), std::nullopt);
    Other.SetString("text", "x");
    EXPECT_THROW(storage.GetLong("text", 0), FormatError);
}

TEST_F(BiStoragesTest, StatesPassThroughStackedLayers)
{
    Bi::StorageStatesSingle<int> single(*this, this);
    Bi::KeysCacheConcatenated keys("s.");
    Bi::StorageStatesKeysCache<int> named(single, keys);
    Bi::StorageStatesCached<int> states(named);

    Saved.SetString("s.old", "4");
    named.SetState("a", 1);
    named.DeleteState("old");
    EXPECT_TRUE(Saved.Values().empty());
    EXPECT_EQ(states.KeysOfStates(), std::nullopt);

    IsOpen = true;
    EXPECT_EQ(states.GetState("a", 5), 5);
    EXPECT_EQ(states.GetState("a", 9), 5);
    EXPECT_FALSE(states.Has("a"));
    Bi::StorageStatesGuarded<int>(states, *this).SetState("a", 2);
    EXPECT_EQ(Saved.GetString("s.a"), "2");

    Saved.SetString("s.a", "{broken");
    states.ClearCacheOfData();
    EXPECT_EQ(states.GetState("a", 7), 7);
    EXPECT_EQ(Errors.size(), 1u);
    EXPECT_TRUE(states.Has("a"));

    Bi::StorageStatesNested<int> nested(*this);
    const Bi::StatesPtr<int> inner = nested.GetState("x", nullptr);
    EXPECT_EQ(nested.GetState("x", nullptr), inner);
    nested.DeleteState("x");
    EXPECT_NE(nested.GetState("x", nullptr), inner);
    EXPECT_THROW(nested.SetState("x", inner), InvalidState);
}

TEST_F(BiStoragesTest, AMergeCopiesWhatDiffersAndTellsTheListeners)
{
    using Numbers = std::vector<int>;
    Texts heard;
    Bi::StorageValueContainerInt coins(Prefs, true, "coins", 3);
    Bi::StorageValueContainerInt same(Prefs, true, "same", 3);
    Bi::StorageValueContainerInt own(Prefs, false, "own", 3);
    Bi::DataStorageValueNestedInt<int> stars(Prefs, true, "stars{0}", -1, {1, 2});
    const auto list = Bi::FactoryStorageValueStateJson(Prefs).CreateProviderState<Numbers>("list", Logger);
    coins.OnChanged.Add([&](int value) { heard.push_back(Format("coins {0}", value)); });
    coins.OnChangedExternally.Add([&](int) { heard.push_back("outside"); });
    same.OnChanged.Add([&](int) { heard.push_back("same"); });
    stars.ValueExternallyChanged.Add([&] { heard.push_back("stars"); });
    stars.SetValue(2, 9);
    list->SetValue({1});

    for (const char* key : {"coins", "own", "stars1"})
        Other.SetInt(key, 8);
    Other.SetString("list", "[4,5]");
    Prefs.CallStorageMerged(Other, Prefs);
    EXPECT_EQ(heard, (Texts{"coins 8", "outside", "stars"}));
    EXPECT_FALSE(own.HasValue());
    EXPECT_EQ((Numbers{stars.GetValue(1), stars.GetValue(2)}), (Numbers{8, -1}));
    EXPECT_EQ(list->GetValue(), (Numbers{4, 5}));

    Prefs.SetString("list", "[broken");
    Prefs.CallStorageChangedExternally();
    EXPECT_EQ(list->GetValue(), Numbers());
    ASSERT_EQ(Errors.size(), 1u);
    EXPECT_TRUE(Errors[0].starts_with("Cant parse json for key list "));
}

TEST_F(BiStoragesTest, ARecordBehindItsBaseTakesNoOtherKind)
{
    const auto shape =
        Bi::FactoryStorageValueStateJson(Prefs).CreateProviderState<StoredSquare, StoredShape>("shape", Logger);
    const auto square = std::make_shared<StoredSquare>();
    square->Side = 2;
    shape->SetValue(square);
    shape->SetValue(std::make_shared<StoredShape>());
    EXPECT_EQ(shape->GetValue(), square);
    EXPECT_EQ(Saved.GetString("shape"), R"({"side":2})");

    Prefs.SetString("shape", R"({"side":5})");
    Prefs.CallStorageChangedExternally();
    EXPECT_EQ(dynamic_cast<StoredSquare&>(*shape->GetValue()).Side, 5);
}

TEST_F(BiStoragesTest, ARecordInItsOwnFileSurvivesAndOutlivesDamage)
{
    const auto open = [&]
    { return Bi::ContainerFileSerializable<int>(Io, PathOf("a/b"), Logger, [] { return 7; }, true); };
    auto file = open();
    int heard = 0;
    file.OnChanged.Add([&](int value) { heard = value; });
    file.SetValue(8);
    EXPECT_EQ(heard, 7);
    EXPECT_EQ(open().GetValue(), 8);
    PutFile("a/b", "{");
    EXPECT_EQ(open().GetValue(), 7);
    EXPECT_EQ(Errors.size(), 1u);
}

TEST_F(BiStoragesTest, BackupsFillTheirSlotsAndStayOnTheLast)
{
    const Bi::FactoryStorageFileText files(Io, Logger);
    const Bi::FactoryContainerBackups factory({.CountBackups = 3}, files, Prefs);
    const auto firstLines = [&]
    {
        const auto backups = factory.Create(PathOf("main"), "id");
        std::string text;
        for (Bi::ITextFileStorage* slot : backups->GetBackupsSequence())
            text += slot->StreamReadAllLines().front();
        return text;
    };
    const auto backups = factory.Create(PathOf("main"), "id");
    for (const char* line : {"a", "b", "c", "d"})
        backups->Save(line);
    EXPECT_EQ(FileText("main.bak2"), "c\nd\n");
    EXPECT_EQ(Saved.GetInt("__backupId/id"), 2);
    EXPECT_EQ(firstLines(), "cba");

    backups->Delete(1);
    EXPECT_EQ(firstLines(), "");
    backups->Save("e");
    EXPECT_EQ(FileText("main.bak0"), "e\n");
}
