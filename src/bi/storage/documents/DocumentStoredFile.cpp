#include "bi/storage/documents/DocumentStoredFile.h"

#include "base/text/Format.h"
#include "bi/storage/documents/SaveHandlers.h"
#include "engine/frame/Wait.h"

namespace Bi
{
void DocumentStoredFile::AddFieldChange(const std::string& key, const FieldValue& value)
{
    _handler.AddDocumentChange(shared_from_this(), key, value);
}

void DocumentStoredFile::UpdateField(const std::string& key, const FieldValue& value)
{
    if (value.has_value())
        _data.Set(key, value);
    else
        _data.Remove(key);
}

Task<> DocumentStoredFile::Save()
{
    // There is nothing to write, but like any save this does not complete within the call.
    return Wait::NextFrame();
}

DocumentPtr FactoryDocumentFileBucket::Create(int index)
{
    const std::string id = Format(_templateBucketId, index);
    return std::make_shared<DocumentStoredFile>(id, _pathRoot / id, _handler);
}
}
