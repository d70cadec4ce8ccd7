#include "app/journeys/JourneyWorld.h"

#include "app/composition/DialogTemplates.h"
#include "app/composition/Room.h"
#include "app/developer/benchmark/MeteredScreen.h"
#include "app/journeys/CloudJourneyFunctions.h"
#include "app/journeys/GeneralWaysOut.h"
#include "app/StartGame.h"
#include "base/log/Dbg.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "kit/config/documents/IJsonConfig.h"
#include "kit/player/PlayerSettings.h"
#include "kit/time/timers/TimerView.h"

#include <algorithm>
#include <cstdlib>
#include <malloc.h>

namespace
{
std::unique_ptr<Device> MakeJourneyDevice()
{
    auto device = std::make_unique<Device>();
    device->Region = "US";
    device->Model = "Journey Phone";
    device->GraphicsName = "Journey Graphics";
    device->ProcessorType = "ARM64";
    device->OperatingSystem = "Android OS 10 / API-29";
    device->SystemMemorySize = 4096;
    device->GraphicsMemorySize = 1024;
    device->ScreenWidth = 1080;
    device->ScreenHeight = 1920;
    device->RefreshRate = 60;
    return device;
}
}

JourneyWorld::JourneyWorld(JourneyWorld* first) : _first(first ? *first : *this)
{
    // Errors that the game only logs count like exceptions.
    if (!first)
        Dbg::SetWriter(
            [this](LogLevel level, const std::string& message)
            {
                _log.push_back(message);
                if (level == LogLevel::Error)
                    ExceptionLog::Write("error", message);
            });
    for (const Room& room : Rooms())
        if (room.MakeWorldPart)
            _parts.push_back(room.MakeWorldPart(*this));
    Reset({});
}

JourneyWorld::~JourneyWorld()
{
    if (&_first != this)
        return;
    Dbg::SetWriter({});
    Dbg::SetupLoggerEnabled(false);
}

void JourneyWorld::Reset(const Json& options)
{
    _device = MakeJourneyDevice();
    _address = JourneyCloud::ServerAddress;
    if (&_first == this)
    {
        _clouds.clear();
        _clouds[_address] = std::make_unique<JourneyCloud>(options);
    }
    _transport = Cloud().NewTransport();
    _log.clear();
    _web = std::make_unique<ScriptedHttpClient>();
    if (const Json* language = options.Find("language"))
        _device->Language = language->AsText();
    if (const Json* country = options.Find("country"))
        _device->Region = country->AsText();
    if (const Json* developer = options.Find("developer"))
        _device->IsDevelopment = developer->AsBool();
    if (const Json* online = options.Find("online"))
        SetOnline(online->AsBool());
    const Json* settings = options.Find("settings");
    _settings = settings ? *settings : Json::Object();
    const Json* broken = options.Find("broken");
    _transport->StartStatus = broken && broken->AsText() == "cloud";
    for (const auto& part : _parts)
        part->Reset(options);
}

void JourneyWorld::StartGame(App& app)
{
    app.Services().BindInstance(*_device);
    BindCloudTransport(app);
    if (auto* player = app.Services().TryGet<JourneyPlayer>())
    {
        _transport->SessionsFile = player->DataFolder() / CloudTransport::SessionsFileName;
        player->KeepInMoments(CloudTransport::SessionsFileName);
    }
    app.Services().BindInstance<ScriptedHttpClient, HttpClient>(*_web);
    app.Services().Get<Preferences>().SetInt("_EnabledEngineLogger", true);
    for (const auto& part : _parts)
        part->BeforeStart(app);
    ::StartGame(app, _settings);
    for (const auto& part : _parts)
        part->AfterStart(app);
}

void JourneyWorld::BindCloudTransport(App& app)
{
    app.Services().BindInstance<EmbeddedCloudTransport, CloudTransport>(*_transport);
}

void JourneyWorld::OnTime(int64_t utcTicks)
{
    for (const auto& [address, cloud] : _clouds)
        cloud->SetTime(utcTicks);
}

void JourneyWorld::OnFrame()
{
    for (const auto& [address, cloud] : _clouds)
        cloud->RunJobs();
}

void JourneyWorld::JoinServer(const std::string& address)
{
    auto& cloud = _first._clouds[address];
    if (!cloud)
    {
        Json options = Json::Object();
        options.Set("server", !address.empty());
        cloud = std::make_unique<JourneyCloud>(options, address);
    }
    _address = address;
    const auto before = std::exchange(_transport, cloud->NewTransport());
    _transport->SessionsFile = before->SessionsFile;
    _transport->IsOnline = before->IsOnline;
}

void JourneyWorld::SetOnline(bool isOnline)
{
    _device->IsConnected = isOnline;
    _transport->IsOnline = isOnline;
    _web->SetOnline(isOnline);
}

void JourneyWorld::AddJourneyFunctions(JourneyFunctions& functions)
{
    for (const Room& room : Rooms())
        if (room.AddJourneyFunctions)
            room.AddJourneyFunctions(functions);
    for (const auto& part : _parts)
        part->AddJourneyFunctions(functions);
    AddCloudJourneyFunctions(functions, *this);
    AddGeneralWaysOut(functions);
    functions.Add(
        "open",
        [](JourneyPlayer& player, DialogsManager& dialogs, std::string name)
        {
            OpenDialog(dialogs, name);
            player.RunFrame();
        });
    // Returns the names of all visible dialogs, from back to front.
    functions.Add(
        "dialogs",
        [](JourneyPlayer& player)
        {
            std::vector<std::string> names;
            if (Stage* stage = player.Game().CurrentStage())
                for (const Node* node : stage->Nodes.LayerNodes())
                    if (node->OwnLayer()->Id == Layer::Dialog || node->OwnLayer()->Id == Layer::Toast)
                        for (const auto& child : node->Children())
                            if (JourneyPlayer::IsVisible(*child) && !child->Find<DialogLocker>())
                                names.push_back(child->Name());
            return names;
        });
    functions.Add("dialogNames", [] { return DialogNames(); });
    functions.Add("online", [this](bool isOnline) { SetOnline(isOnline); });
    // How many lines of the log since "start" contain this text.
    functions.Add(
        "logged",
        [this](std::string text)
        {
            return int(
                std::ranges::count_if(_first._log, [&](const auto& line) { return line.find(text) != line.npos; }));
        });
    // How many seconds the countdown on this node has left, or nil without a countdown.
    functions.Add(
        "countdown",
        [](JourneyPlayer& player, std::string name)
        {
            for (Node* node : player.FindAll(name))
                for (const TimerView* view : node->FindAllInSubtree<TimerView>())
                    if (view->HasTimerController() && view->Controller()->IsUpdateTimer())
                        return std::optional(view->Controller()->TotalSeconds());
            return std::optional<int>();
        });
    // Whether the tests run with --long, so that scripts can check more cases.
    functions.Add("long", [] { return std::getenv("TESSARINE_LONG") != nullptr; });
    // How much memory the game has allocated, in megabytes. Leaves out the log that this class keeps.
    functions.Add(
        "memory",
        [this]
        {
            size_t logged = _first._log.capacity() * sizeof(std::string);
            for (const std::string& line : _first._log)
                logged += line.capacity();
            const auto memory = mallinfo2();
            return double(memory.uordblks + memory.hblkhd - logged) / 1e6;
        });
    // Runs the game for this many seconds and draws every frame. Returns in how many frames something changed, and in
    // how many memory was requested.
    functions.Add(
        "rest",
        [](JourneyPlayer& player, double seconds)
        {
            MeteredScreen screen(player.Game(), Window::Kind::Offscreen);
            player.Run(1);
            screen.TakeAll();
            player.Run(seconds);
            const MeteredFrames frames = screen.TakeAll();
            Json answer = Json::Object();
            answer.Set("changed", frames.Changed);
            answer.Set("asking", frames.Allocating);
            return answer;
        });
    functions.Add(
        "earn",
        [](PlayerSettings& player, int coins)
        {
            player.TryChangeCoinsCount(
                coins, BiAnalyticsHelper::BuildIncomeParameters(
                           "journey", CurrencySourceType::Core, CurrencyMonetizationType::Free));
        });
    // Sets the answer of a web server for all addresses that begin with this one: a text, or the status code of an
    // error.
    functions.Add(
        "serve",
        [this](std::string address, Json answer)
        {
            _web->Handle(
                address,
                [answer](const HttpRequest&)
                {
                    return answer.IsNumber() ? ScriptedHttpClient::Status(answer.AsInt())
                                             : ScriptedHttpClient::Ok(answer.AsText());
                });
        });
    // Returns the configuration documents that are in effect, by their keys.
    functions.Add(
        "documents",
        [](JourneyPlayer& player)
        {
            Json texts = Json::Object();
            for (const IJsonConfig* document : player.Game().Services().GetAll<IJsonConfig>())
                texts.Set(document->Name(), document->JsonText());
            return texts;
        });
    // How many seconds every web server takes to answer.
    functions.Add("answerTime", [this](double seconds) { _web->SetDelay(seconds); });
}
