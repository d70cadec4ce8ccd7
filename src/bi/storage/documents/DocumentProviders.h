#pragma once

#include "bi/storage/documents/BucketCollection.h"

#include <map>

namespace Bi
{
// A small document that is one field of a bucket's document. Every change writes the whole field again.
class DocumentStoredFromBucket : public IDocumentStored
{
public:
    DocumentStoredFromBucket(DocumentPtr bucketDocument, std::string id, DocumentFields data)
        : _bucketDocumentStored(std::move(bucketDocument)),
          _id(std::move(id)),
          _data(std::move(data))
    {
    }

    const std::string& Id() const override { return _id; }
    const DocumentFields& GetData() const override { return _data; }
    void AddFieldChange(const std::string& key, const FieldValue& value) override;
    // Leaves the other documents of the bucket alone.
    void Delete() override;

private:
    DocumentPtr _bucketDocumentStored;
    std::string _id;
    DocumentFields _data;
};

class BucketDocuments
{
public:
    BucketDocuments(DocumentPtr bucketDocument, int limitDocumentsCount);

    // Null when there is none.
    DocumentPtr GetDocument(const std::string& id) const;
    bool CanAddDocument() const { return _limit == UnlimitedBucket || int(_documentsMap.size()) < _limit; }
    // Replaces one of the same id.
    DocumentPtr CreateDocumentAndAdd(const std::string& id, DocumentFields data = {});

private:
    DocumentPtr _bucketDocumentStored;
    std::map<std::string, DocumentPtr> _documentsMap;
    int _limit;
};

// Documents across buckets: a new one goes to the first bucket with room.
class ProviderCollectionFieldedBucketFile : public BucketCollection<BucketDocuments>, public IProviderCollectionFielded
{
public:
    using BucketCollection::BucketCollection;

    DocumentPtr GetDocument(const std::string& id) override;
    DocumentPtr CreateDocumentAndAdd(const std::string& id) override;
    bool IsLoaded() const override { return BucketCollection::IsLoaded(); }
};

// Provides the whole document of the first bucket, which is null before Load.
class ProviderDocumentStoredFile : public IProviderDocumentStored, public ILoader
{
public:
    static constexpr int IndexDocument = 1;

    ProviderDocumentStoredFile(IFactoryDocumentFileBucket& factoryDocumentFileBucket, IInternalLogger& logger)
        : _factory(factoryDocumentFileBucket),
          _logger(logger)
    {
    }

    void Load() override;
    bool IsLoaded() const override { return _isLoaded; }
    DocumentPtr GetDocument() override { return _document; }
    DocumentPtr CreateDocument() override { return _document; }

private:
    IFactoryDocumentFileBucket& _factory;
    IInternalLogger& _logger;
    DocumentPtr _document;
    bool _isLoaded = false;
};

class ProviderDocumentFromCollection : public IProviderDocumentStored, public IBinderId
{
public:
    explicit ProviderDocumentFromCollection(IProviderCollectionFielded& providerCollectionFielded)
        : _collection(providerCollectionFielded)
    {
    }

    void BindId(const std::string& id) override { DocumentId = id; }
    DocumentPtr GetDocument() override { return _collection.GetDocument(DocumentId); }
    DocumentPtr CreateDocument() override { return _collection.CreateDocumentAndAdd(DocumentId); }
    bool IsLoaded() const override { return _collection.IsLoaded(); }

    std::string DocumentId;

private:
    IProviderCollectionFielded& _collection;
};

class FactoryProviderDocumentFromCollection
{
public:
    explicit FactoryProviderDocumentFromCollection(IProviderCollectionFielded& handlerCollectionFielded)
        : _collection(handlerCollectionFielded)
    {
    }

    IProviderDocumentStored& GetOrCreateDocumentProvider(const std::string& id);

private:
    IProviderCollectionFielded& _collection;
    std::map<std::string, ProviderDocumentFromCollection> _documentProviders;
};
}
