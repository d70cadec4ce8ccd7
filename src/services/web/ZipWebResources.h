#pragma once

#include "engine/resources/Files.h"
#include "services/web/WebResource.h"

// A ZIP file that is kept as it comes.
class LevelsZipWebResourceBase : public WebResource
{
public:
    LevelsZipWebResourceBase(
        std::string url, const Files& files, Callback<> onDownloadSuccess, Callback<> onDownloadFailed);

    bool IsPresent() override { return _files.Exists(ZipName()); }
    void HandleData(std::string data) override;
    void OnDownloadFailed() override { _onDownloadFailed(); }
    virtual void DeleteResource() { _files.Delete(ZipName()); }

protected:
    virtual std::string ZipName() const { return "temp.zip"; }
    // Does more with the file that was written; an error counts as a failed download.
    virtual void HandleFile() {}

    const Files& _files;

private:
    const Callback<> _onDownloadSuccess;
    const Callback<> _onDownloadFailed;
};

// A ZIP file whose contents lie in a folder of their own afterwards, without subfolders.
class LevelConfigZipWebResourceBase : public LevelsZipWebResourceBase
{
public:
    // The folder is as "Levels/en/7".
    LevelConfigZipWebResourceBase(
        std::string url, const Files& files, std::string folder, Callback<> onDownloadSuccess,
        Callback<> onDownloadFailed);

    // What lies there and is no good is deleted.
    bool IsPresent() override;
    void DeleteResource() override { _files.Delete(_folder); }

protected:
    virtual bool IsLevelsFolderValid() const = 0;

    std::string ZipName() const override { return _folder + ".zip"; }
    void HandleFile() override;

private:
    const std::string _folder;
};
