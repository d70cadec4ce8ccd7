#pragma once

#include <filesystem>

// Keeps a second copy of the game away from the player's folder: each would write its own progress over the other's.
// The system holds the lock, so it ends with the process however that ends.
class FolderLock
{
public:
    enum class WhenTaken
    {
        Fail,
        Wait
    };

    // Makes the folder where it is missing. Fails with a sentence for the player when it is taken or cannot be used.
    explicit FolderLock(const std::filesystem::path& folder, WhenTaken whenTaken = WhenTaken::Fail);
    ~FolderLock();
    FolderLock(const FolderLock&) = delete;
    FolderLock& operator=(const FolderLock&) = delete;

private:
    int _handle;
};
