#pragma once

#include <filesystem>
#include <stdexcept>

// Another copy of the game holds the folder.
struct FolderIsTaken : std::runtime_error
{
    using std::runtime_error::runtime_error;
};

// Keeps two running copies of the game out of the same folder, where each would overwrite the other's progress. The
// system releases the lock when the process ends, even after a crash.
class FolderLock
{
public:
    enum class WhenTaken
    {
        Fail,
        Wait
    };

    // Creates the folder if necessary. Throws with a message for the player when the folder is unusable or, with
    // WhenTaken::Fail, in use.
    explicit FolderLock(const std::filesystem::path& folder, WhenTaken whenTaken = WhenTaken::Fail);
    ~FolderLock();
    FolderLock(const FolderLock&) = delete;
    FolderLock& operator=(const FolderLock&) = delete;

    // Returns true once after another copy has been refused this folder.
    static bool WasWanted(const std::filesystem::path& folder);

private:
    int _handle;
};
