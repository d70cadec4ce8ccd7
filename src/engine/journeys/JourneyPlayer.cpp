#include "engine/journeys/JourneyPlayer.h"

#include "base/files/WholeFile.h"
#include "engine/input/TouchSearch.h"
#include "engine/journeys/JourneyTimeZone.h"
#include "engine/journeys/PlayerGroup.h"
#include "engine/nodes/LayerOrder.h"
#include "engine/resources/ResourceFolder.h"

#include <algorithm>
#include <cmath>

namespace
{
// Whether the node has the last name of the path, and nodes above it have the other names, in this order.
bool MatchesPath(const Node& node, std::string_view path)
{
    const size_t slash = path.rfind('/');
    if (node.Name() != (slash == path.npos ? path : path.substr(slash + 1)))
        return false;
    if (slash == path.npos)
        return true;
    for (const Node* above = node.Parent(); above; above = above->Parent())
        if (MatchesPath(*above, path.substr(0, slash)))
            return true;
    return false;
}

// Journeys ask for dozens of names in every frame, and most nodes rest in closed dialogs and pools.
void CollectActive(Node& node, std::string_view name, std::vector<Node*>& result)
{
    if (node.Name() == name)
        result.push_back(&node);
    for (const auto& child : node.Children())
        if (child->IsActive() && !child->OwnLayer())
            CollectActive(*child, name, result);
}
}

void JourneyPlayer::Start(const Options& options)
{
    Kill();
    _options = options;
    _framesBetweenMoments = 0;
    _folder.emplace();
    if (!options.Data.empty())
        std::filesystem::copy(options.Data, _folder->Path(), std::filesystem::copy_options::recursive);
    _clockError = 0;
    const JourneyPlayer* first = _playerGroup->Players.front();
    _date = first == this ? options.Date.value_or(ManualClock().UtcTicks()) : first->TrueDate();
    if (options.Save)
        options.Save(Saved());
    LaunchGame();
}

void JourneyPlayer::LaunchGame()
{
    if (_saved)
        _saved->Flush();
    _saved.reset();
    auto clock = std::make_unique<ZonedManualClock>();
    _clock = clock.get();
    _clock->SetUtcTicks(_date);
    AppWorld world{
        .Clock = std::move(clock),
        .DataFolder = _folder->Path(),
        .Resources = ResourceFolder(),
        .WindowSize = _options.Size,
        .Seed = _options.Seed,
    };
    _playerGroup->RunWithoutTurn([&] { _app = std::make_unique<App>(std::move(world)); });
    _queues = &_app->Services().Get<FrameQueues>();
    _tweens = &_app->Services().Get<Tweens>();
    MakeCurrent();
    ReportTimeToWorld();
    _app->Services().BindInstance(*this);
    _sounds.clear();
    _app->Services().Get<Audio>().OnSound.Add(this, &JourneyPlayer::OnSound);
    _world.StartGame(*_app);
    RunFrame();
}

void JourneyPlayer::Kill()
{
    if (!_app)
        return;
    _date = _clock->UtcTicks();
    _isPaused = false;
    _window.reset();
    _recording.reset();
    _playerGroup->RunWithoutTurn(
        [this]
        {
            const FrameQueues::Use queues(*std::exchange(_queues, nullptr));
            const Tweens::Use tweens(*std::exchange(_tweens, nullptr));
            _app.reset();
        });
    _clock = nullptr;
    _playerGroup->Current->TakeTurn();
}

void JourneyPlayer::Quit()
{
    if (_app)
        _app->Quit();
    Kill();
}

void JourneyPlayer::Restart()
{
    if (!_folder)
        return Start({});
    Quit();
    LaunchGame();
}

void JourneyPlayer::KeepMoments(int everyFrames)
{
    _moments.clear();
    _framesBetweenMoments = everyFrames;
    _frames = 0;
}

void JourneyPlayer::KeepMoment()
{
    Moment now{.Date = _clock->UtcTicks()};
    for (const std::string& file : _momentFiles)
        now.Files[file] = ReadWholeFile(DataFolder() / file);
    if (_moments.empty() || _moments.back().Files != now.Files)
        _moments.push_back(std::move(now));
}

void JourneyPlayer::ReturnTo(size_t moment)
{
    const Moment& past = _moments.at(moment);
    Kill();
    _framesBetweenMoments = 0;
    _saved.reset();
    for (const auto& [file, bytes] : past.Files)
    {
        std::filesystem::create_directories((DataFolder() / file).parent_path());
        if (bytes || file == SavedFileName)
            WriteWholeFile(DataFolder() / file, bytes.value_or(""));
        else
            std::filesystem::remove(DataFolder() / file);
    }
    SetDate(past.Date - _clockError);
    LaunchGame();
}

App& JourneyPlayer::Game() const
{
    if (!_app)
        throw InvalidState("the game does not run; use start or restart");
    return *_app;
}

Container& JourneyPlayer::Services() const
{
    Stage* stage = Game().CurrentStage();
    return stage ? stage->Services : Game().Services();
}

void JourneyPlayer::OnSound(std::string name)
{
    // Limited, because most journeys never ask for the sounds.
    constexpr size_t maxKept = 1000;
    if (_sounds.size() == maxKept)
        _sounds.erase(_sounds.begin());
    _sounds.push_back(std::move(name));
}

std::vector<Node*> JourneyPlayer::FindAll(const std::string& path) const
{
    std::vector<Node*> result;
    if (Stage* stage = Game().FrontStage())
    {
        const std::string_view name = std::string_view(path).substr(path.rfind('/') + 1);
        for (Node* layer : FindLayers(stage->Nodes))
            CollectActive(*layer, name, result);
        std::erase_if(result, [&](const Node* node) { return !MatchesPath(*node, path) || !IsVisible(*node); });
    }
    return result;
}

Node& JourneyPlayer::Find(const std::string& path) const
{
    const std::vector<Node*> seen = FindAll(path);
    if (!seen.empty())
        return *seen.back();
    Stage* stage = Game().FrontStage();
    if (Node* hidden = stage ? stage->Nodes.Root().FindNode(path) : nullptr)
        return *hidden;
    throw MissingKey("there is no " + path);
}

bool JourneyPlayer::IsVisible(const Node& node)
{
    if (!node.IsActiveInTree())
        return false;
    for (const Node* above = &node; above; above = above->Parent())
        if (above->Opacity() <= 0 || above->Scale() == Vec2{0, 0} ||
            (above->OwnLayer() && above->OwnLayer()->Id == Layer::NavBarHidden))
            return false;
    const Rect area = node.Area();
    const Transform world = node.ToWorld();
    const Vec2 a = world * Vec2{area.X, area.Y};
    const Vec2 b = world * Vec2{area.Right(), area.Top()};
    const Rect screen = node.GetScene().Root().Area();
    return std::max(a.X, b.X) >= screen.X && std::min(a.X, b.X) <= screen.Right() && std::max(a.Y, b.Y) >= screen.Y &&
           std::min(a.Y, b.Y) <= screen.Top();
}

std::string JourneyPlayer::WhyUntouchable(Node& node) const
{
    return TouchSearch::WhyUntouchable(node, Game().FrontStage()->Services.Get<InputController>());
}

bool JourneyPlayer::TryTap(const std::string& path)
{
    // Of several nodes with this name, taps one that can be reached, since dialogs may cover the others.
    for (Node* node : FindAll(path))
        if (WhyUntouchable(*node).empty())
        {
            Tap(*node);
            return true;
        }
    return false;
}

void JourneyPlayer::Tap(const std::string& path)
{
    if (!TryTap(path))
        Tap(Find(path));
}

void JourneyPlayer::Tap(Node& node)
{
    const std::string reason = WhyUntouchable(node);
    if (!reason.empty())
        throw InvalidState(reason);
    Drag({node.WorldCenter()});
}

void JourneyPlayer::Drag(const std::vector<Vec2>& places)
{
    Hold(places);
    Game().Pointer().Up(places.back());
    RunFrame();
}

void JourneyPlayer::Hold(const std::vector<Vec2>& places)
{
    // Canvas units per frame, as fast as a quick finger.
    constexpr float step = 40;
    Vec2 place = places.at(0);
    Game().Pointer().Down(place);
    RunFrame();
    for (const Vec2 next : places)
        while (place != next)
        {
            const float distance = (next - place).Length();
            place = distance <= step ? next : Lerp(place, next, step / distance);
            // The pointer may be another one in each frame: a foreign screen has its own, and may have opened or
            // closed.
            Game().Pointer().Move(place);
            RunFrame();
        }
}

void JourneyPlayer::SetPaused(bool isPaused)
{
    _isPaused = isPaused;
    if (isPaused)
        Game().SetFocus(false);
    Game().SetPaused(isPaused);
    if (!isPaused)
        Game().SetFocus(true);
}

std::filesystem::path JourneyPlayer::DataFolder() const
{
    if (!_folder)
        throw InvalidState("there is no player yet; use start");
    return _folder->Path();
}

Preferences& JourneyPlayer::Saved()
{
    if (_app)
        return _app->Services().Get<Preferences>();
    if (!_saved)
        _saved = std::make_unique<Preferences>(SavedFile());
    return *_saved;
}

void JourneyPlayer::TakePicture(const std::filesystem::path& file)
{
    Stage* stage = Game().CurrentStage();
    if (!stage)
        throw InvalidState("there is nothing to see yet");
    if (const Vec2 size = _app->WindowSize(); !_window || size != _pictureSize)
    {
        _window.reset();
        _window = std::make_unique<GameWindow>(*_app, Window::Kind::Offscreen);
        _pictureSize = size;
    }
    // Frames between two pictures are not drawn.
    _app->SetPainter(nullptr);
    Stage* cover = Game().ForeignStage();
    if (!_window->GetScreen().Save(stage->Nodes, file, cover ? &cover->Nodes : nullptr))
        throw InvalidState("cannot write " + file.string());
    _window->GetScreen().Present();
}

void JourneyPlayer::RecordSound(const std::filesystem::path& file)
{
    _recording = std::make_unique<SoundRecording>(Game().Services().Get<Audio>(), file);
}
