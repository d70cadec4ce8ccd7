#pragma once

#include "bi/IInternalLogger.h"
#include "bi/storage/documents/IDocumentStored.h"
#include "bi/storage/StorageContracts.h"

#include <vector>

namespace Bi
{
// A bucket with this limit takes any number of members.
constexpr int UnlimitedBucket = -1;

// A row of buckets, each made of a document and a limit. It grows when all are full.
template <class Bucket>
class BucketCollection : public ILoader
{
public:
    BucketCollection(
        IFactoryDocumentFileBucket& factoryDocumentBucket, int countBuckets, int limitDocumentsCount,
        IInternalLogger& logger)
        : _factory(factoryDocumentBucket),
          _countBuckets(countBuckets),
          _limit(limitDocumentsCount),
          _logger(logger)
    {
    }

    // If this fails, the error is logged, and the collection does not become loaded.
    void Load() override
    {
        _buckets.clear();
        _lastIndex = 0;
        _logger.Try(
            [&]
            {
                while (_lastIndex < _countBuckets)
                    AddBucket();
                _isLoaded = true;
            });
    }

    bool IsLoaded() const override { return _isLoaded; }
    int CountBuckets() const { return int(_buckets.size()); }

protected:
    // The new bucket never gets the index of one that still exists.
    Bucket& AddBucket() { return _buckets.emplace_back(_factory.Create(++_lastIndex), _limit); }

    std::vector<Bucket> _buckets;

private:
    IFactoryDocumentFileBucket& _factory;
    int _countBuckets;
    int _limit;
    IInternalLogger& _logger;
    int _lastIndex = 0;
    bool _isLoaded = false;
};
}
