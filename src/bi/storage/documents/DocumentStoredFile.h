#pragma once

#include "base/tasks/Task.h"
#include "bi/storage/documents/IDocumentStored.h"

#include <filesystem>

namespace Bi
{
class IHandlerDocumentSave;

// A document whose changes go through a save handler. It has a path, but no file format yet: it exists only in memory.
class DocumentStoredFile : public IDocumentStored, public std::enable_shared_from_this<DocumentStoredFile>
{
public:
    DocumentStoredFile(std::string id, std::filesystem::path path, IHandlerDocumentSave& handlerDocumentSave)
        : _id(std::move(id)),
          _path(std::move(path)),
          _handler(handlerDocumentSave)
    {
    }

    const std::string& Id() const override { return _id; }
    const std::filesystem::path& FilePath() const { return _path; }
    const DocumentFields& GetData() const override { return _data; }
    void AddFieldChange(const std::string& key, const FieldValue& value) override;
    void Delete() override {}

    // Called by the handler. An empty value removes the field.
    void UpdateField(const std::string& key, const FieldValue& value);
    Task<> Save();

private:
    std::string _id;
    std::filesystem::path _path;
    IHandlerDocumentSave& _handler;
    DocumentFields _data;
};

// Creates the documents of buckets in one folder. Their names come from a template, with the bucket's index at {0}.
class FactoryDocumentFileBucket : public IFactoryDocumentFileBucket
{
public:
    FactoryDocumentFileBucket(
        IHandlerDocumentSave& handlerDocumentSave, std::filesystem::path pathRoot, std::string templateBucketId)
        : _handler(handlerDocumentSave),
          _pathRoot(std::move(pathRoot)),
          _templateBucketId(std::move(templateBucketId))
    {
    }

    DocumentPtr Create(int index) override;

private:
    IHandlerDocumentSave& _handler;
    std::filesystem::path _pathRoot;
    std::string _templateBucketId;
};
}
