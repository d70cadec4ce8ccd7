#pragma once

#include "base/files/TemporaryFolder.h"
#include "engine/app/GameWindow.h"
#include "engine/journeys/IJourneyWorld.h"
#include "engine/journeys/SoundRecording.h"

#include <map>
#include <optional>
#include <set>

class PlayerGroup;

// Plays the game as somebody with a finger would, and can end and start it again. Time only passes in its frames, so
// the same journey gives the same result at any speed. Journey functions find it as a service.
class JourneyPlayer : public Object
{
public:
    // With another player, the two share one clock: each frame steps both games.
    explicit JourneyPlayer(IJourneyWorld& world, JourneyPlayer* other = nullptr);
    ~JourneyPlayer() override;
    // From now on, calls from outside a frame act on this player's game.
    void MakeCurrent();

    struct Options
    {
        Vec2 Size{540, 960};
        uint32_t Seed = 1;
        // In UTC, as ticks.
        std::optional<int64_t> Date;
        // A folder with the data of a player; it stays as it is.
        std::filesystem::path Data;
        // Writes saved values before the game starts, such as those of an earlier version.
        std::function<void(Preferences&)> Save;
    };
    // Starts the game for a new player. A world in which somebody has played must be reset first.
    void Start(const Options& options);
    // Kill ends the process without notice, as the system may do. Quit closes the game, as the player does.
    void Kill();
    void Quit();
    // Keeps the saved data.
    void Restart();

    // From now on, copies the player's saved files each time this many frames have passed, if they have changed.
    void KeepMoments(int everyFrames);
    // Adds another file of the data folder to those that each moment copies.
    void KeepInMoments(const std::string& file) { _momentFiles.insert(file); }
    // Counts only moments that differ from the one before.
    size_t CountMoments() const { return _moments.size(); }
    // Restarts the game as if the process had been killed at that moment.
    void ReturnTo(size_t moment);

    bool IsRunning() const { return _app != nullptr; }
    // Throws when the game is not running.
    App& Game() const;
    // The services of the current stage, or of the game if there is no stage.
    Container& Services() const;

    static constexpr int FramesPerSecond = 60;
    void RunFrame();
    void Run(double seconds);
    // Real time goes by without a frame.
    void PassTime(double seconds);

    // The frontmost visible node with this name or path of names ("NavBar/Dive"), or else a hidden one. While a foreign
    // screen is open, only its nodes are found.
    Node& Find(const std::string& path) const;
    std::vector<Node*> FindAll(const std::string& path) const;
    static bool IsVisible(const Node& node);

    // Fails and says why when the finger would not reach the node.
    void Tap(const std::string& path);
    void Tap(Node& node);
    // False when no such node can be reached.
    bool TryTap(const std::string& path);
    // Empty when the finger would reach it.
    std::string WhyUntouchable(Node& node) const;
    // Puts the finger down at the first place, moves it through the others and lifts it at the last one. Places are in
    // world coordinates.
    void Drag(const std::vector<Vec2>& places);
    // The same, but the finger stays down.
    void Hold(const std::vector<Vec2>& places);

    void SetPaused(bool isPaused);
    // For all players.
    void SetDate(int64_t utcTicks);
    // What the clock of this device says, also while the game does not run.
    int64_t DeviceDate() const { return TrueDate() + _clockError; }
    // Sets how many seconds the clock of this device is ahead.
    void SetClockError(double seconds);

    std::filesystem::path DataFolder() const;
    Preferences& Saved();
    // Writes what the player would see now as a PNG file.
    void TakePicture(const std::filesystem::path& file);
    // Writes what the player would hear from now until the game ends as a WAV file.
    void RecordSound(const std::filesystem::path& file);
    // The names of all sounds that have begun since the last call.
    std::vector<std::string> TakeSounds() { return std::exchange(_sounds, {}); }

private:
    void LaunchGame();
    void TakeTurn();
    void StepOwnGame();
    void PassOwnTime(double seconds);
    void SetOwnDate(int64_t utcTicks);
    int64_t TrueDate() const { return (_clock ? _clock->UtcTicks() : _date) - _clockError; }
    void ReportTimeToWorld() const;
    void OnSound(std::string name);
    static constexpr const char* SavedFileName = "player.dat";
    std::filesystem::path SavedFile() const { return DataFolder() / SavedFileName; }
    void KeepMoment();

    IJourneyWorld& _world;
    const std::shared_ptr<PlayerGroup> _playerGroup;
    Options _options;
    std::optional<TemporaryFolder> _folder;
    int64_t _date = 0;
    int64_t _clockError = 0;
    // Owned by the game; null while it is not running.
    ManualClock* _clock = nullptr;
    FrameQueues* _queues = nullptr;
    Tweens* _tweens = nullptr;
    std::unique_ptr<App> _app;
    bool _isPaused = false;
    // The saved files at some moment, and its date.
    struct Moment
    {
        // No value means that the file did not exist.
        std::map<std::string, std::optional<std::string>> Files;
        int64_t Date;
    };
    std::vector<Moment> _moments;
    std::set<std::string> _momentFiles{SavedFileName};
    int _framesBetweenMoments = 0;
    int _frames = 0;
    // Opened for the first picture only: most journeys need none.
    std::unique_ptr<GameWindow> _window;
    Vec2 _pictureSize;
    std::unique_ptr<SoundRecording> _recording;
    std::vector<std::string> _sounds;
    // The player's data while the game does not run.
    std::unique_ptr<Preferences> _saved;
};
