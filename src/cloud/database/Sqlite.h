#pragma once

#include "cloud/database/IDatabase.h"

#include <filesystem>
#include <memory>

// A database in one file that only its owner may read, or with an empty path in memory. For one thread.
std::unique_ptr<Cloud::IDatabase> OpenSqlite(
    const std::filesystem::path& file, Cloud::MissingTables missing = Cloud::MissingTables::Make);
