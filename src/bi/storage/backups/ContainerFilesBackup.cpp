#include "bi/storage/backups/ContainerFilesBackup.h"

#include "base/text/Format.h"
#include "bi/files/TextFileStorage.h"

#include <algorithm>

namespace Bi
{
std::unique_ptr<ITextFileStorage> FactoryStorageFileText::Create(const Path& pathMain) const
{
    const std::string path = pathMain.string();
    return std::make_unique<TextFileStorage>(_io, path, path + Tmp, path + BackupReplace, _logger);
}

ContainerFilesBackup::ContainerFilesBackup(
    const Path& pathFileMain, const ConfigStorageFileBackup& config,
    std::unique_ptr<IStorageValueContainer<int32_t>> valueIdBackup, const FactoryStorageFileText& factory)
    : _countBackups(config.CountBackups),
      _valueIdBackup(std::move(valueIdBackup)),
      _backupIdLast(_valueIdBackup->GetValue())
{
    for (int id = 0; id < _countBackups; ++id)
        _filesBackup.push_back(factory.Create(pathFileMain.string() + Backup + std::to_string(id)));
}

void ContainerFilesBackup::Save(const std::string& value)
{
    if (_countBackups < 0)
        throw ArgumentError("the number of backups is negative");
    if (_countBackups == 0)
        return;
    SetBackupIdLast(std::clamp(_backupIdLast, InvalidBackupId, _countBackups - 2) + 1);
    _filesBackup[size_t(_backupIdLast)]->StreamAddLineAndSave(value);
}

void ContainerFilesBackup::Delete(int linesCount)
{
    for (const auto& file : _filesBackup)
        file->StreamDeleteLines(linesCount);
    SetBackupIdLast(InvalidBackupId);
}

std::vector<ITextFileStorage*> ContainerFilesBackup::GetBackupsSequence() const
{
    std::vector<ITextFileStorage*> files;
    // An earlier run may have had more backups.
    const int newest = std::min(_backupIdLast, _countBackups - 1);
    for (int age = 0; newest >= 0 && age < _countBackups; ++age)
        files.push_back(_filesBackup[size_t((newest - age + _countBackups) % _countBackups)].get());
    return files;
}

void ContainerFilesBackup::SetBackupIdLast(int id)
{
    _backupIdLast = id;
    _valueIdBackup->SetValue(id);
}

std::unique_ptr<ContainerFilesBackup> FactoryContainerBackups::Create(
    const Path& pathFileMain, const std::string& fileId) const
{
    auto lastId = std::make_unique<StorageValueContainerInt>(
        _storageIdBackup, false, Format(_config.TemplateStorageKeyBackupId, fileId),
        ContainerFilesBackup::InvalidBackupId);
    return std::make_unique<ContainerFilesBackup>(pathFileMain, _config, std::move(lastId), _files);
}
}
