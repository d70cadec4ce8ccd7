#pragma once

#include "engine/resources/Files.h"
#include "services/web/WebResource.h"

// A ZIP file that is downloaded and kept without unpacking it.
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
    // Processes the file after it was written. An exception counts as a failed download.
    virtual void HandleFile() {}

    const Files& _files;

private:
    const Callback<> _onDownloadSuccess;
    const Callback<> _onDownloadFailed;
};

// A ZIP file that is unpacked into a folder of its own, without subfolders.
class LevelConfigZipWebResourceBase : public LevelsZipWebResourceBase
{
public:
    // The folder is a relative path such as "Levels/en/7".
    LevelConfigZipWebResourceBase(
        std::string url, const Files& files, std::string folder, Callback<> onDownloadSuccess,
        Callback<> onDownloadFailed);

    // Deletes the folder if its content is not valid.
    bool IsPresent() override;
    void DeleteResource() override { _files.Delete(_folder); }

protected:
    virtual bool IsLevelsFolderValid() const = 0;

    std::string ZipName() const override { return _folder + ".zip"; }
    void HandleFile() override;

private:
    const std::string _folder;
};
