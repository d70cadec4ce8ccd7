#pragma once

#include "bi/storage/documents/BucketCollection.h"

namespace Bi
{
// States that are the fields of one document.
template <class State>
class BucketStates
{
public:
    BucketStates(DocumentPtr bucketDocument, int limitStatesCount)
        : _bucketDocumentStored(std::move(bucketDocument)),
          _states(StatesOf<State>(*_bucketDocumentStored)),
          _limit(limitStatesCount)
    {
    }

    std::optional<State> GetState(const std::string& id) const { return HasState(id) ? _states.At(id) : std::nullopt; }
    bool HasState(const std::string& id) const { return _states.Contains(id); }
    const StatesById<State>& GetStates() const { return _states; }
    bool IsEmpty() const { return _states.IsEmpty(); }

    bool CanAddState(const std::string& id) const
    {
        return _limit == UnlimitedBucket || HasState(id) || int(_states.Count()) < _limit;
    }

    // An empty state deletes the stored one.
    void SetState(const std::string& id, const std::optional<State>& state)
    {
        if (state)
            _states.Set(id, state);
        else
            _states.Remove(id);
        _bucketDocumentStored->AddFieldChange(id, ToField(state));
    }

    void Delete()
    {
        _bucketDocumentStored->Delete();
        _states.Clear();
    }

private:
    DocumentPtr _bucketDocumentStored;
    StatesById<State> _states;
    int _limit;
};

// States across buckets: a new one goes to the first bucket with room, a known one stays in its bucket.
template <class State>
class ProviderCollectionStatesBucketFile : public BucketCollection<BucketStates<State>>,
                                           public IProviderCollectionStates<State>
{
public:
    using Buckets = BucketCollection<BucketStates<State>>;
    using Buckets::Buckets;

    bool IsLoaded() const override { return Buckets::IsLoaded(); }

    std::optional<State> GetState(const std::string& id) override
    {
        for (const auto& bucket : this->_buckets)
            if (std::optional<State> state = bucket.GetState(id))
                return state;
        return std::nullopt;
    }

    void SetState(const std::string& id, const std::optional<State>& state) override
    {
        for (auto& bucket : this->_buckets)
            if (bucket.HasState(id))
                return bucket.SetState(id, state);
        if (!state)
            return;
        for (auto& bucket : this->_buckets)
            if (bucket.CanAddState(id))
                return bucket.SetState(id, state);
        this->AddBucket().SetState(id, state);
    }

    void DeleteState(const std::string& id) { SetState(id, std::nullopt); }

    StatesById<State> GetStates() override
    {
        StatesById<State> states;
        for (const auto& bucket : this->_buckets)
            for (const auto& [id, state] : bucket.GetStates())
                states.Set(id, state);
        return states;
    }

    void CleanupEmptyBuckets() override
    {
        for (auto& bucket : this->_buckets)
            if (bucket.IsEmpty())
                bucket.Delete();
        std::erase_if(this->_buckets, [](const auto& bucket) { return bucket.IsEmpty(); });
    }
};
}
