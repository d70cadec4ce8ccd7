#include "services/web/ZipWebResources.h"

#include "base/log/Dbg.h"
#include "engine/resources/ZipArchive.h"

LevelsZipWebResourceBase::LevelsZipWebResourceBase(
    std::string url, const Files& files, Callback<> onDownloadSuccess, Callback<> onDownloadFailed)
    : WebResource(std::move(url)),
      _files(files),
      _onDownloadSuccess(std::move(onDownloadSuccess)),
      _onDownloadFailed(std::move(onDownloadFailed))
{
}

void LevelsZipWebResourceBase::HandleData(std::string data)
{
    const bool isDone = Guarded(
        "LevelsZipWebResourceBase",
        [&]
        {
            const std::string name = ZipName();
            if (const size_t slash = name.rfind('/'); slash != name.npos)
                _files.CreateFolder(name.substr(0, slash));
            _files.Write(name, data);
            HandleFile();
        });
    if (isDone)
        _onDownloadSuccess();
    else
        OnDownloadFailed();
}

LevelConfigZipWebResourceBase::LevelConfigZipWebResourceBase(
    std::string url, const Files& files, std::string folder, Callback<> onDownloadSuccess, Callback<> onDownloadFailed)
    : LevelsZipWebResourceBase(std::move(url), files, std::move(onDownloadSuccess), std::move(onDownloadFailed)),
      _folder(std::move(folder))
{
}

bool LevelConfigZipWebResourceBase::IsPresent()
{
    if (!_files.Exists(_folder))
        return false;
    const bool isValid = IsLevelsFolderValid();
    if (!isValid)
        DeleteResource();
    return isValid;
}

void LevelConfigZipWebResourceBase::HandleFile()
{
    try
    {
        _files.Delete(_folder);
        _files.CreateFolder(_folder);
        const ZipArchive archive(_files.PathOf(ZipName()));
        for (size_t i = 0; i < archive.Entries().size(); ++i)
            if (const std::string& name = archive.Entries()[i].Name; !name.empty())
                _files.Write(_folder + "/" + name, archive.Read(i));
        _files.Delete(ZipName());
    }
    catch (const std::exception&)
    {
        Dbg::LogError("Error while unziping file " + ZipName());
        DeleteResource();
        _files.Delete(ZipName());
        throw;
    }
}
