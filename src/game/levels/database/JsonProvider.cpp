#include "game/levels/database/JsonProvider.h"

#include "base/log/Dbg.h"
#include "base/log/ExceptionLog.h"
#include "base/text/Format.h"

#include <algorithm>

JsonProvider::JsonProvider(std::string folder, const TextResources& resources, const Files& files, const Clocks& clocks)
    : _folder(std::move(folder)),
      _resources(resources),
      _files(files),
      _clocks(clocks)
{
}

bool JsonProvider::IsLevelId(std::string_view id)
{
    const auto isBad = [](char letter)
    { return uint8_t(letter) < 32 || letter == 127 || letter == '/' || letter == '\\' || letter == ':'; };
    return !id.empty() && id != "meta" && id != "words_list" && std::none_of(id.begin(), id.end(), isBad);
}

std::string JsonProvider::LoadAndSaveFile(const std::string& locale, const std::string& name) const
{
    if (std::optional<std::string> text = _files.Read(PathOf(locale, name)))
        return std::move(*text);
    const std::string_view text = _resources.TryLoadText(_folder + "\\" + locale + "\\" + name);
    if (text.empty())
        return "";
    // If the copy fails, the next load reads the document that came with the game again.
    Guarded("level document", [&] { Save(locale, name, text); });
    return std::string(text);
}

std::string JsonProvider::PathOf(const std::string& locale, const std::string& name) const
{
    return _folder + "/" + locale + "/" + name + ".json";
}

void JsonProvider::Save(const std::string& locale, const std::string& name, std::string_view text) const
{
    _files.CreateFolder(_folder + "/" + locale);
    _files.Write(PathOf(locale, name), text);
    Dbg::Log(Format("[DataBaseLoader] File {0} write FINISH: {1} sec", PathOf(locale, name), _clocks.RealTime()));
}

void JsonProvider::Reset(const std::string& locale, const std::string& name) const
{
    Guarded("level document", [&] { _files.Delete(PathOf(locale, name)); });
}

void JsonProvider::ResetAll() const
{
    _files.Delete(_folder);
}

std::string JsonProvider::ActualUrlId() const
{
    return std::string(_resources.LoadText(_folder + "/actual_url_id"));
}
