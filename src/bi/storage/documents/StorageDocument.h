#pragma once

#include "bi/storage/documents/IDocumentStored.h"
#include "bi/storage/IStorage.h"

namespace Bi
{
// Keeps its values as texts in the fields of a document. Until that is loaded, it seems empty and ignores writes.
class StorageDocument : public IStorage
{
public:
    explicit StorageDocument(IProviderDocumentStored& documentStored) : _provider(documentStored) {}

    void SetValue(const std::string& key, const StoredValue& value) override;
    // A damaged date or long number is an error; any other damaged value reads as 0, false or no text.
    StoredValue GetValue(const std::string& key, const StoredValue& defaultValue) override;
    bool Has(const std::string& key) override;

    // Does not check whether the document is loaded.
    virtual void Set(const std::string& key, const StoredText& text);

private:
    IProviderDocumentStored& _provider;
};
}
