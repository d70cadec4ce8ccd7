#include "services/cloud/CloudServer.h"

#include "base/files/WholeFile.h"

void CloudServer::LoadValues(const std::filesystem::path& folder)
{
    std::error_code error;
    for (const auto& entry : std::filesystem::directory_iterator(folder, error))
        if (auto text = ReadWholeFile(entry.path()))
            SetValue(entry.path().stem().string(), std::move(*text));
}
