#include "bi/BiFixture.h"
#include "bi/storage/documents/DocumentProviders.h"
#include "bi/storage/documents/ProviderCollectionStatesBucketFile.h"
#include "bi/storage/documents/SaveHandlers.h"
#include "bi/storage/documents/StorageDocument.h"
#include "bi/storage/documents/StorageStatesDocument.h"

namespace
{
// Remembers the document of every bucket.
class BiDocumentsTest : public BiFixture, public Bi::IFactoryDocumentFileBucket
{
protected:
    Bi::DocumentPtr Create(int index) override { return Buckets.emplace_back(Factory.Create(index)); }

    Bi::HandlerDocumentSaveFile FileHandler;
    Bi::HandlerDocumentSaveComposite Handler{{nullptr, &FileHandler}, Logger};
    Bi::FactoryDocumentFileBucket Factory{Handler, Folder.Path(), "bucket{0}"};
    std::vector<Bi::DocumentPtr> Buckets;
};
}

TEST_F(BiDocumentsTest, SmallDocumentsShareBucketsAndHoldValuesAsTexts)
{
    Bi::ProviderCollectionFieldedBucketFile collection(*this, 0, 2, Logger);
    Bi::FactoryProviderDocumentFromCollection providers(collection);
    Bi::StorageDocument storage(providers.GetOrCreateDocumentProvider("c"));
    storage.SetInt("early", 1);
    collection.Load();
    EXPECT_FALSE(storage.Has("early"));

    collection.CreateDocumentAndAdd("a")->AddFieldChange("x", 1);
    collection.CreateDocumentAndAdd("b")->AddFieldChange("x", 2);
    storage.SetBool("bool", true);
    storage.SetFloat("float", 0.1f);
    ASSERT_EQ(Buckets.size(), 2u);
    EXPECT_EQ(Buckets[1]->Id(), "bucket2");
    const auto fields = Bi::FieldAs<Bi::DocumentFields>(Buckets[1]->GetData().At("c"));
    EXPECT_EQ(Bi::FieldAs<std::string>(fields->At("bool")), "True");
    EXPECT_TRUE(storage.GetBool("bool", false));
    EXPECT_EQ(storage.GetFloat("float", 0), 0.1f);
    EXPECT_EQ(storage.GetInt("bool", 7), 0);
    EXPECT_THROW(storage.GetLong("bool", 7), FormatError);

    collection.GetDocument("c")->AddFieldChange("number", 5);
    EXPECT_EQ(storage.GetString("number", "default"), std::nullopt);
    EXPECT_EQ(storage.GetLong("number", 7), 7);

    collection.GetDocument("a")->Delete();
    EXPECT_EQ(Buckets[0]->GetData().Keys(), Texts{"b"});
}

TEST_F(BiDocumentsTest, AStateStaysInItsBucket)
{
    Bi::ProviderCollectionStatesBucketFile<int> collection(*this, 1, 1, Logger);
    Bi::StrategyStatesDocumentCollection<int> strategy(collection);
    Bi::StorageStatesDocumentNonSerialized<int> states(std::equal_to<int>(), strategy);
    EXPECT_EQ(states.KeysOfStates(), std::nullopt);
    collection.Load();
    states.SetState("x", 1);
    states.SetState("y", 2);
    states.DeleteState("x");
    states.SetState("y", 3);
    states.ClearCacheOfData();
    EXPECT_EQ(states.GetState("y", 0), 3);

    Handler.PrepareChangesToSend();
    states.SetState("y", 3);
    states.DeleteState("missing");
    EXPECT_FALSE(Handler.HasChangesToSend());

    collection.CleanupEmptyBuckets();
    EXPECT_EQ(collection.CountBuckets(), 1);
    states.SetState("z", 4);
    EXPECT_EQ(Buckets.back()->Id(), "bucket3");
}

TEST_F(BiDocumentsTest, AStoredTextThatIsNoStateIsDeleted)
{
    Bi::ProviderDocumentStoredFile provider(*this, Logger);
    Bi::StrategyStatesDocumentFieldByKey<std::string> strategy(provider);
    Bi::StorageStatesDocumentSerialized<int> states({}, strategy, Logger);
    provider.Load();
    provider.AddFieldChange("empty", std::string());
    provider.AddFieldChange("broken", std::string("{"));
    states.SetState("good", 4);
    states.ClearCacheOfData();
    EXPECT_EQ(states.GetState("empty", 10) + states.GetState("broken", 100) + states.GetState("good", 0), 114);
    EXPECT_EQ(Buckets[0]->GetData().Keys(), Texts{"good"});
    EXPECT_EQ(Errors.size(), 1u);
}

TEST_F(BiDocumentsTest, TheTimerRunsOnlyWhileThereIsSomethingToSave)
{
    Bi::ServiceSendChangesTimer service({&Handler}, Logger, 2);
    const Bi::DocumentPtr document = Create(1);
    Run(5);
    document->AddFieldChange("a", 1);
    Run(1.5);
    document->AddFieldChange("b", 2);
    EXPECT_TRUE(Handler.HasChangesToSend());
    Run(1);
    EXPECT_FALSE(Handler.HasChangesToSend());
    EXPECT_EQ(Queues.CountWaits(), 0);
}

TEST_F(BiDocumentsTest, ASynchronizedListTakesItemsFromSeveralThreads)
{
    Bi::SynchronizedList<int> list;
    const auto add = [&]
    {
        for (int item = 0; item < 1000; ++item)
            list.Insert(0, item);
    };
    std::thread other(add);
    add();
    other.join();
    list.RemoveAt(size_t(list.IndexOf(999)));
    EXPECT_TRUE(list.Remove(999));
    EXPECT_FALSE(list.Contains(999));
    EXPECT_EQ(list.Count(), 1998);
}
