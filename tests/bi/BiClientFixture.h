#pragma once

#include "base/hashes/Gzip.h"
#include "bi/BiAnalytics.h"
#include "bi/BiFixture.h"
#include "bi/sessions/ICrashInfoSource.h"
#include "services/device/Device.h"
#include "services/web/ScriptedHttpClient.h"

// A client with its server.
class BiClientFixture : public BiFixture, public Bi::IEventReceiveHandler, public Bi::ICrashInfoSource
{
protected:
    BiClientFixture()
    {
        Web.Handle("https://bi/event", [this](const HttpRequest& request) { return Receive(request); });
        Web.Handle("https://bi/api", [this](const HttpRequest&) { return ScriptedHttpClient::Ok(CountryAnswer); });
    }

    // A new run that has not called Init yet.
    void Build(HttpClient* web = nullptr)
    {
        Client.reset();
        Accepted.clear();
        Settings.emplace(Application(Host));
        Client.emplace(
            *Settings, Saved, Clock, LifeCycle, Io, web ? *web : Web, Hardware, this,
            std::vector<Bi::IEventReceiveHandler*>{this});
        Client->SetLogFunc(LogRecorder()).SetExceptionFunc(ErrorRecorder());
    }

    void Start()
    {
        Build();
        Client->Init({}, "attribution", {});
    }

    void Away(double seconds)
    {
        LifeCycle.NotifyFocus(false);
        LifeCycle.NotifyPause(true);
        MachineClock.Advance(seconds);
        LifeCycle.NotifyPause(false);
        LifeCycle.NotifyFocus(true);
    }

    // The common values of an event that is sent now.
    Json MainData()
    {
        Client->SendEvent("test", {});
        return Accepted.back().At("main_data");
    }

    static std::string NameOf(const Json& record) { return record.At("event_data").At("event_name").AsText(); }
    static std::string DataOf(const Json& record) { return record.At("event_data").At("event_data").Write(); }

    static Texts NamesIn(const std::vector<Json>& records)
    {
        Texts names;
        for (const Json& record : records)
            names.push_back(NameOf(record));
        return names;
    }

    void HandleReceiveEvent(const std::string&, const std::string& eventJson) override
    {
        Accepted.push_back(Json::Parse(eventJson));
    }

    Bi::LastCrashesInfo GetLastCrashes() override { return Crashes; }
    void MarkCrashesReported() override { Crashes = {}; }

    HttpResponse Receive(const HttpRequest& request)
    {
        Posts.push_back(Gunzip(request.Body, 1'000'000));
        const Json body = Json::Parse(Posts.back());
        if (Answer == 201 && body.IsArray())
            Stored.insert(Stored.end(), body.Items().begin(), body.Items().end());
        else if (Answer == 201)
            Stored.push_back(body);
        return ScriptedHttpClient::Status(Answer);
    }

    std::string Host = "https://bi";
    int Answer = 201;
    std::string CountryAnswer = R"({"country":"DE"})";
    Bi::LastCrashesInfo Crashes;
    Texts Posts;
    std::vector<Json> Stored;
    // The events accepted in this run.
    std::vector<Json> Accepted;

    Device Hardware;
    ScriptedHttpClient Web;
    std::optional<Bi::BiSettings> Settings;
    std::optional<Bi::BiAnalytics> Client;
};
