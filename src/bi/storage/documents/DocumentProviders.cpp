#include "bi/storage/documents/DocumentProviders.h"

namespace Bi
{
void IProviderDocumentStored::AddFieldChange(const std::string& key, const FieldValue& value)
{
    DocumentPtr document = GetDocument();
    if (!document)
        document = CreateDocument();
    if (!document)
        throw InvalidState("there is no document before it is loaded");
    document->AddFieldChange(key, value);
}

void DocumentStoredFromBucket::AddFieldChange(const std::string& key, const FieldValue& value)
{
    if (value.has_value())
        _data.Set(key, value);
    else
        _data.Remove(key);
    _bucketDocumentStored->AddFieldChange(_id, _data);
}

void DocumentStoredFromBucket::Delete()
{
    _data.Clear();
    _bucketDocumentStored->AddFieldChange(_id, {});
}

BucketDocuments::BucketDocuments(DocumentPtr bucketDocument, int limitDocumentsCount)
    : _bucketDocumentStored(std::move(bucketDocument)),
      _limit(limitDocumentsCount)
{
    for (const auto& [id, value] : _bucketDocumentStored->GetData())
        CreateDocumentAndAdd(id, FieldAs<DocumentFields>(value).value_or(DocumentFields()));
}

DocumentPtr BucketDocuments::GetDocument(const std::string& id) const
{
    const auto found = _documentsMap.find(id);
    return found == _documentsMap.end() ? nullptr : found->second;
}

DocumentPtr BucketDocuments::CreateDocumentAndAdd(const std::string& id, DocumentFields data)
{
    return _documentsMap[id] = std::make_shared<DocumentStoredFromBucket>(_bucketDocumentStored, id, std::move(data));
}

DocumentPtr ProviderCollectionFieldedBucketFile::GetDocument(const std::string& id)
{
    for (const BucketDocuments& bucket : _buckets)
        if (DocumentPtr document = bucket.GetDocument(id))
            return document;
    return nullptr;
}

DocumentPtr ProviderCollectionFieldedBucketFile::CreateDocumentAndAdd(const std::string& id)
{
    for (BucketDocuments& bucket : _buckets)
        if (bucket.CanAddDocument())
            return bucket.CreateDocumentAndAdd(id);
    return AddBucket().CreateDocumentAndAdd(id);
}

void ProviderDocumentStoredFile::Load()
{
    if (!_document)
        _logger.Try([&] { _document = _factory.Create(IndexDocument); });
    _isLoaded = true;
}

IProviderDocumentStored& FactoryProviderDocumentFromCollection::GetOrCreateDocumentProvider(const std::string& id)
{
    const auto [entry, isNew] = _documentProviders.try_emplace(id, _collection);
    if (isNew)
        entry->second.BindId(id);
    return entry->second;
}
}
