#pragma once

#include "base/files/TemporaryFolder.h"
#include "base/text/Format.h"
#include "cloud/CloudCore.h"
#include "cloud/database/Sqlite.h"
#include "cloud/PackagedCloud.h"
#include "cloud/TestDatabase.h"
#include "engine/resources/ResourceFolder.h"

#include <gtest/gtest.h>

// A cloud with its own clock, which answers inside the call. Each test runs once for each kind of database.
class CoreFixture : public testing::TestWithParam<std::string>
{
protected:
    struct User
    {
        std::string Id;
        std::string Token;
    };
    struct Reply
    {
        int Status = 0;
        Json Body;

        // "200", or with the error: "403 Denied".
        std::string Outcome() const
        {
            return std::to_string(Status) + (Body.Find("error") ? " " + Body.At("error").AsText() : "");
        }
    };

    void SetUp() override
    {
        const std::string address = GetParam() == "Postgres" ? NewPostgresSchema() : "";
        if (GetParam() == "Postgres" && address.empty())
            GTEST_SKIP() << "./test starts the database for this";
        Options.OpenDatabase = [address] { return address.empty() ? OpenSqlite({}) : OpenPostgres(address); };
        Options.UtcNow = [this] { return Now; };
        Options.Log = [](const std::string& sentence) { ADD_FAILURE() << sentence; };
        Options.IsHashCheap = true;
        Options.OperatorKey = "the key";
        Start();
    }

    void Start()
    {
        Core.emplace(Options);
        Core->Tick();
    }

    void AdvanceTime(double seconds)
    {
        Now = Now + TimeSpan::FromSeconds(seconds);
        Core->Tick();
    }

    // The reply to a listener has the status 0 until it comes.
    std::shared_ptr<Reply> Begin(CloudRequest request)
    {
        auto reply = std::make_shared<Reply>();
        request.Address = Address;
        Core->Handle(request, [reply](CloudAnswer answer) { *reply = {answer.Status, Json::Parse(answer.Body)}; });
        return reply;
    }
    std::shared_ptr<Reply> Begin(const User& user, const std::string& operation, const std::string& body)
    {
        return Begin({.Path = "/v1/" + operation, .Authorization = "Bearer " + user.Token, .Body = body});
    }
    Reply Ask(const User& user, const std::string& operation, const std::string& body)
    {
        return *Begin(user, operation, body);
    }

    // The path and these further members: R"("body":{})".
    Reply Ask(const User& user, const std::string& operation, const std::string& path, const std::string& members)
    {
        return Ask(user, operation, R"({"path":)" + Json(path).Write() + (members.empty() ? "" : ",") + members + "}");
    }

    static User UserOf(const Reply& reply) { return {reply.Body.At("user").AsText(), reply.Body.At("token").AsText()}; }
    User Anonymous(const std::string& previous = "")
    {
        return UserOf(Ask({}, "anonymous", R"({"previous":")" + previous + "\"}"));
    }
    Reply AskForAccount(const std::string& name, const std::string& phrase, bool isNew)
    {
        return Ask(
            {}, "account",
            Format(R"({{"name":"{0}","phrase":"{1}","create":{2}}})", name, phrase, isNew ? "true" : "false"));
    }
    User Account(const std::string& name) { return UserOf(AskForAccount(name, "long enough", true)); }

    // The text of the document, or "missing".
    std::string Stored(const std::string& path)
    {
        const auto document = Core->ReadDocument(path);
        return document ? document->Write() : "missing";
    }

    // A Monday.
    DateTime Now{2026, 3, 2, 10, 0, 0, DateKind::Utc};
    // Empty means this machine.
    std::string Address;
    CloudOptions Options = PackagedCloudOptions(ResourceFolder());
    std::optional<CloudCore> Core;
};

#define TEST_ON_BOTH_DATABASES(suite)                                                                                  \
    INSTANTIATE_TEST_SUITE_P(Cloud, suite, testing::Values("Sqlite", "Postgres"), [](auto test) { return test.param; })
