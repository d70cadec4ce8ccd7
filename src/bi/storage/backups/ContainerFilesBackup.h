#pragma once

#include "bi/files/ITextFileStorage.h"
#include "bi/files/LocalFileIo.h"
#include "bi/storage/values/StorageValueContainer.h"

namespace Bi
{
struct ConfigStorageFileBackup
{
    int CountBackups = 0;
    // The key that stores which backup was written last. {0} is replaced by the id of the file.
    std::string TemplateStorageKeyBackupId = "__backupId/{0}";
};

// Creates line files, with a temporary file and a backup next to each.
class FactoryStorageFileText
{
public:
    static constexpr const char* Tmp = "____tmp";
    static constexpr const char* BackupReplace = "____backup";

    FactoryStorageFileText(LocalFileIo& io, IInternalLogger& logger) : _io(io), _logger(logger) {}

    std::unique_ptr<ITextFileStorage> Create(const Path& pathMain) const;

private:
    LocalFileIo& _io;
    IInternalLogger& _logger;
};

// Numbered line files that back up a main file. Each save goes to the next one; the last one takes all that follow.
class ContainerFilesBackup : public Object
{
public:
    static constexpr int InvalidBackupId = -1;
    static constexpr const char* Backup = ".bak";

    ContainerFilesBackup(
        const Path& pathFileMain, const ConfigStorageFileBackup& config,
        std::unique_ptr<IStorageValueContainer<int32_t>> valueIdBackup, const FactoryStorageFileText& factory);

    void Save(const std::string& value);
    // Deletes the first lines of every backup. The next save starts over with the first backup.
    void Delete(int linesCount);
    // The newest backup comes first. Empty until something is saved.
    std::vector<ITextFileStorage*> GetBackupsSequence() const;

private:
    void SetBackupIdLast(int id);

    int _countBackups;
    std::unique_ptr<IStorageValueContainer<int32_t>> _valueIdBackup;
    std::vector<std::unique_ptr<ITextFileStorage>> _filesBackup;
    int _backupIdLast;
};

class FactoryContainerBackups
{
public:
    FactoryContainerBackups(
        ConfigStorageFileBackup config, const FactoryStorageFileText& factoryStorageFileText, IStorage& storageIdBackup)
        : _config(std::move(config)),
          _files(factoryStorageFileText),
          _storageIdBackup(storageIdBackup)
    {
    }

    std::unique_ptr<ContainerFilesBackup> Create(const Path& pathFileMain, const std::string& fileId) const;

private:
    ConfigStorageFileBackup _config;
    const FactoryStorageFileText& _files;
    IStorage& _storageIdBackup;
};
}
