#pragma once

#include "engine/drawing/pictures/Pictures.h"

#include <condition_variable>
#include <deque>
#include <map>
#include <memory>
#include <mutex>
#include <set>
#include <thread>
#include <vector>

struct SDL_Surface;

// Which pixels of a picture are used: the file of one of its scales, halved some times for small windows.
struct PictureSize
{
    int File = 0;
    int Halvings = 0;

    // The smallest one that still looks sharp at that many pixels a canvas unit.
    static PictureSize For(const Picture& picture, float scale);
    auto operator<=>(const PictureSize&) const = default;
};

// What a texture is made of: red, green, blue, each multiplied by the alpha that follows. Light edges stay light
// when such pixels are mixed.
struct PicturePixels
{
    std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)> Surface;
    // Pixels for each canvas unit.
    float Scale = 1;
    bool IsOpaque = false;
};

// Reads pictures from their files, those that will soon be needed in threads of its own.
class PictureLoader
{
public:
    explicit PictureLoader(const Pictures& pictures) : _pictures(pictures) {}
    ~PictureLoader();

    // Begins to read it; those that are asked for first come first.
    void Prepare(const Picture& picture, PictureSize size);

    // Answers at once when the picture is prepared, else after reading it. A broken file gives a placeholder.
    PicturePixels Take(const Picture& picture, PictureSize size);

private:
    using Key = std::pair<const Picture*, PictureSize>;

    void ReadWaiting();
    PicturePixels Read(const Picture& picture, PictureSize size) const;

    const Pictures& _pictures;
    std::mutex _mutex;
    std::condition_variable _isWanted;
    std::condition_variable _isRead;
    std::deque<Key> _waiting;
    std::set<Key> _current;
    std::map<Key, PicturePixels> _prepared;
    std::vector<std::thread> _threads;
    bool _isClosing = false;
};
