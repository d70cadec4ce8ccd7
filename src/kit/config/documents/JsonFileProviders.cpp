#include "kit/config/documents/JsonFileProviders.h"

#include "base/log/Dbg.h"
#include "base/log/ExceptionLog.h"
#include "engine/frame/Wait.h"

Task<std::string> IJsonFileProvider::ReadAsync(std::string path) const
{
    co_await Wait::NextFrame();
    co_return Read(path);
}

std::string AppDefaultJsonFileProvider::Read(const std::string& path) const
{
    std::string text;
    Guarded("AppDefaultJsonFileProvider", [&] { text = _resources.LoadText(path); });
    return text;
}

std::string PersistentDataPathJsonFileProvider::Read(const std::string& path) const
{
    const auto text = _files.Read(path);
    if (!text)
        Dbg::LogError("[PersistentDataPathJsonFileProvider]", "Can't read", path);
    return text.value_or("");
}

void PersistentDataPathJsonFileProvider::Write(const std::string& path, const std::string& text) const
{
    Guarded("PersistentDataPathJsonFileProvider", [&] { _files.Write(path, text); });
}
