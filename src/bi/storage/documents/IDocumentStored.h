#pragma once

#include "base/collections/OrderedMap.h"

#include <any>
#include <memory>
#include <optional>
#include <string>

// A document is a map of named fields. Many small documents, or many states, are the fields of a few bucket documents.
namespace Bi
{
// An empty value means that the field is missing.
using FieldValue = std::any;
using DocumentFields = OrderedMap<std::string, FieldValue>;

// Returns nothing if the field has another type.
template <class T>
std::optional<T> FieldAs(const FieldValue& value)
{
    const T* typed = std::any_cast<T>(&value);
    return typed ? std::optional(*typed) : std::nullopt;
}

template <class T>
FieldValue ToField(const std::optional<T>& value)
{
    return value ? FieldValue(*value) : FieldValue();
}

class IDocumentStored
{
public:
    virtual ~IDocumentStored() = default;

    virtual const std::string& Id() const = 0;
    virtual const DocumentFields& GetData() const = 0;
    virtual void AddFieldChange(const std::string& key, const FieldValue& value) = 0;
    virtual void Delete() = 0;
};

using DocumentPtr = std::shared_ptr<IDocumentStored>;

// Finds or makes one document.
class IProviderDocumentStored
{
public:
    virtual ~IProviderDocumentStored() = default;

    // Null when there is none.
    virtual DocumentPtr GetDocument() = 0;
    virtual bool IsLoaded() const = 0;
    virtual DocumentPtr CreateDocument() = 0;

    // Changes a field of the document, which is created if necessary.
    void AddFieldChange(const std::string& key, const FieldValue& value);
};

class IProviderCollectionFielded
{
public:
    virtual ~IProviderCollectionFielded() = default;

    // Null when there is none.
    virtual DocumentPtr GetDocument(const std::string& id) = 0;
    virtual DocumentPtr CreateDocumentAndAdd(const std::string& id) = 0;
    virtual bool IsLoaded() const = 0;
};

template <class State>
using StatesById = OrderedMap<std::string, std::optional<State>>;

template <class State>
class IProviderCollectionStates
{
public:
    virtual ~IProviderCollectionStates() = default;

    virtual std::optional<State> GetState(const std::string& id) = 0;
    // An empty state deletes the stored one.
    virtual void SetState(const std::string& id, const std::optional<State>& state) = 0;
    virtual StatesById<State> GetStates() = 0;
    virtual bool IsLoaded() const = 0;
    virtual void CleanupEmptyBuckets() = 0;
};

// Creates the document of a bucket. Buckets are numbered from 1.
class IFactoryDocumentFileBucket
{
public:
    virtual ~IFactoryDocumentFileBucket() = default;
    virtual DocumentPtr Create(int index) = 0;
};

// A field that does not contain a state becomes an empty one.
template <class State>
StatesById<State> StatesOf(const IDocumentStored& document)
{
    StatesById<State> states;
    for (const auto& [id, value] : document.GetData())
        states.Add(id, FieldAs<State>(value));
    return states;
}
}
