#pragma once

#include "bi/files/ITextFileStorage.h"
#include "bi/files/LocalFileIo.h"
#include "bi/storage/values/StorageValueContainer.h"

namespace Bi
{
struct ConfigStorageFileBackup
{
    int CountBackups = 0;
    // With a file's id in its place: the key of the slot that was written last.
    std::string TemplateStorageKeyBackupId = "__backupId/{0}";
};

// Makes line files with their temporary file and backup beside them.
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

// Numbered line files beside a main file. Each save goes to the next one; the last one takes all that follow.
class ContainerFilesBackup : public Object
{
public:
    static constexpr int InvalidBackupId = -1;
    static constexpr const char* Backup = ".bak";

    ContainerFilesBackup(
        const Path& pathFileMain, const ConfigStorageFileBackup& config,
        std::unique_ptr<IStorageValueContainer<int32_t>> valueIdBackup, const FactoryStorageFileText& factory);

    void Save(const std::string& value);
    // From the front of every slot; the next save begins with the first slot again.
    void Delete(int linesCount);
    // The newest first; none before a save.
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
