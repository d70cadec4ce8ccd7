#pragma once

#include <filesystem>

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

private:
    int _handle;
};
