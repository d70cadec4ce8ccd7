#pragma once

#include "base/files/TemporaryFolder.h"
#include "engine/app/GameWindow.h"
#include "engine/journeys/IJourneyWorld.h"
#include "engine/journeys/SoundRecording.h"

#include <map>
#include <optional>
#include <set>

class Company;

// Plays the game as somebody with a finger would, and can end and start it again. Time only passes in its frames, so
// the same journey gives the same result at any speed. Words find it as a service.
class JourneyPlayer : public Object
{
public:
    // With another player, the two share one clock: each frame steps both games.
    explicit JourneyPlayer(IJourneyWorld& world, JourneyPlayer* other = nullptr);
    ~JourneyPlayer() override;
    // What is called from outside a frame is done in this player's game from now on.
    void MakePresent();

    struct Options
    {
        Vec2 Size{540, 960};
        uint32_t Seed = 1;
        // In UTC, as ticks.
        std::optional<int64_t> Date;
        // A folder with the data of a player; it stays as it is.
        std::filesystem::path Data;
        // Writes what an earlier version of the game has left.
        std::function<void(Preferences&)> Save;
    };
    // A new player starts the game; the world is reset before.
    void Start(const Options& options);
    // The process ends without a word, as the system ends it; or the player closes the game.
    void Kill();
    void Quit();
    // Stored data stay.
    void Restart();

    // From now on the player's data are kept as they lie on the disk after each such number of frames.
    void KeepMoments(int everyFrames);
    // Another file of the data folder belongs to each moment.
    void KeepInMoments(const std::string& file) { _momentFiles.insert(file); }
    // Those that differ from the one before.
    size_t CountMoments() const { return _moments.size(); }
    // The process has ended at that moment, and the player comes back.
    void ReturnTo(size_t moment);

    bool IsRunning() const { return _app != nullptr; }
    // It is an error when the game does not run.
    App& Game() const;
    // Those of the present stage; without one those of the game.
    Container& Services() const;

    static constexpr int FramesPerSecond = 60;
    void RunFrame();
    void Run(double seconds);
    // Real time goes by without a frame.
    void PassTime(double seconds);

    // The frontmost node with that name or path of names ("NavBar/Dive") that is seen, else a hidden one. While a
    // foreign screen is open only its nodes are found.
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
    // Through these places of the world, down at the first and up at the last one.
    void Drag(const std::vector<Vec2>& places);
    // The same, but the finger stays down.
    void Hold(const std::vector<Vec2>& places);

    void SetPaused(bool isPaused);
    // For all players.
    void SetDate(int64_t utcTicks);
    // What the clock of this device says, also while the game does not run.
    int64_t DeviceDate() const { return TrueDate() + _clockError; }
    // The clock of this device is ahead by so much.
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
    void Open();
    void TakeTurn();
    void StepOwnGame();
    void PassOwnTime(double seconds);
    void SetOwnDate(int64_t utcTicks);
    int64_t TrueDate() const { return (_clock ? _clock->UtcTicks() : _date) - _clockError; }
    void TellTime() const;
    void OnSound(std::string name);
    static constexpr const char* SavedFileName = "player.dat";
    std::filesystem::path SavedFile() const { return DataFolder() / SavedFileName; }
    void KeepMoment();

    IJourneyWorld& _world;
    const std::shared_ptr<Company> _company;
    Options _options;
    std::optional<TemporaryFolder> _folder;
    int64_t _date = 0;
    int64_t _clockError = 0;
    // They belong to the game.
    ManualClock* _clock = nullptr;
    FrameQueues* _queues = nullptr;
    Tweens* _tweens = nullptr;
    std::unique_ptr<App> _app;
    bool _isPaused = false;
    // What lay on the disk, and when.
    struct Moment
    {
        // Nothing for a file that was not there.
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
