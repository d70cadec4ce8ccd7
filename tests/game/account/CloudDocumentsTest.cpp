#include "base/log/ExceptionLog.h"
#include "game/account/statistics/LevelPassedCounter.h"
#include "services/cloud/CloudClientFixture.h"

namespace
{
class FirestoreDocumentTest : public CloudClientFixture
{
protected:
    using Document = LevelPassedCounterDocument;

    std::shared_ptr<Document> Bind(Phone& phone, const std::string& path = "")
    {
        FirestoreController controller(phone.Client.Documents, Time);
        controller.Initialize();
        return controller.Bind<Document>(path.empty() ? Counter : path);
    }

    static TransactAction CountUp(Document& copy, bool)
    {
        ++copy.Value;
        return TransactAction::Write;
    }
};
}

TEST_F(FirestoreDocumentTest, TheObjectHoldsOnlyStoredStates)
{
    Phone& phone = AddPhone();
    const PickedAccount account = Finish(phone.Client.Auth.OpenAccount("Ann", "sand and salt", true));
    Finish(phone.Client.Auth.SignIn(account.Token));
    const auto document = Bind(phone, "users/" + account.Id);
    std::vector<int> heard;
    document->OnChangeEvent.Add([&](const Document& data) { heard.push_back(data.Value); });
    document->OnMissingEvent.Add([&] { heard.push_back(-1); });
    Finish(document->Read());
    EXPECT_EQ(document->ReadState(), DocumentReadState::Missing);
    document->Value = 4;
    Finish(document->Save());
    document->Subscribe();
    AdvanceTime(1);
    EXPECT_TRUE(Finish(document->Transact(CountUp)));
    EXPECT_FALSE(
        Finish(document->Transact([](Document& copy, bool) { return copy.Value = 9, TransactAction::Refuse; })));
    phone.Transport.LoseNext("put", RequestLoss::Lost);
    EXPECT_EQ(FailureOf(document->Transact(CountUp)), CloudErrorCode::Unavailable);
    EXPECT_EQ(document->Value, 5);
    EXPECT_TRUE(Finish(document->Transact([](Document&, bool) { return TransactAction::Delete; })));
    EXPECT_EQ(heard, (std::vector{4, 5, -1}));

    Core->WriteDocument("users/" + account.Id, Json::Parse(R"({"Value":"many"})"));
    AdvanceTime(1);
    EXPECT_EQ(document->ReadState(), DocumentReadState::Unreadable);
    EXPECT_THROW(Finish(document->Transact(CountUp)), FormatError);
}

TEST_F(FirestoreDocumentTest, ADocumentMayBeDroppedAtAnyTime)
{
    Phone& phone = AddPhone();
    auto document = Bind(phone);
    Finish(document->Increment());
    EXPECT_EQ(Core->ReadDocument(Counter)->Write(), R"({"Value":0})");
    document->OnChangeEvent.Add([&](const Document&) { document.reset(); });
    const Task<bool> tasks[] = {document->Transact(CountUp), document->Transact(CountUp)};
    AdvanceTime(1);
    EXPECT_FALSE(document);

    ExceptionLog::Clear();
    phone.Transport.IsOnline = false;
    Bind(phone)->Read();
    AdvanceTime(1);
    EXPECT_EQ(ExceptionLog::Entries(), std::vector<std::string>());
}

TEST_F(FirestoreDocumentTest, NoChangeIsLostWhenThirtyWriteAtOnce)
{
    std::vector<std::shared_ptr<Document>> documents;
    for (int i = 0; i < 30; ++i)
        documents.push_back(Bind(AddPhone()));
    std::vector<Task<bool>> transactions;
    for (int i = 0; const auto& document : documents)
    {
        if (i++ % 2 == 0)
            document->Subscribe();
        for (int line = 0; line < 20; ++line)
            transactions.push_back(document->Transact(CountUp));
    }
    int written = 0;
    for (const Task<bool>& transaction : transactions)
    {
        while (!transaction.IsEnded())
            Step(1. / 60);
        written += !FailureOf(transaction);
    }
    EXPECT_EQ(Core->ReadDocument(Counter)->At("Value"), Json(written));
    EXPECT_GT(written, 500);
}
