#pragma once

#include "game/account/documents/FirestoreDocument.h"

// Binds records to the documents of the cloud's database.
class FirestoreController
{
public:
    FirestoreController(CloudDocuments& database, Clocks& clocks) : _database(database), _clocks(clocks) {}

    bool Initialize() { return _isInitialized = true; }
    bool IsInitialized() const { return _isInitialized; }

    // Returns a new object, which is not read yet. Throws before Initialize, and for a path without "/".
    template <class TDocument>
    std::shared_ptr<TDocument> Bind(const std::string& path) const
    {
        auto document = std::make_shared<TDocument>();
        document->Bind(GetDocument(path));
        return document;
    }

private:
    DocumentReference GetDocument(const std::string& path) const
    {
        if (!_isInitialized)
            throw InvalidState("the cloud's database is not ready");
        const size_t slash = path.rfind('/');
        if (slash == path.npos)
            throw ArgumentError("the path of a document names its collection: " + path);
        return {_database, _clocks, path.substr(0, slash), path.substr(slash + 1)};
    }

    CloudDocuments& _database;
    Clocks& _clocks;
    bool _isInitialized = false;
};
