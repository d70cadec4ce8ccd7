#include "bi/storage/documents/StorageDocument.h"

#include "base/json/JsonText.h"
#include "base/text/Letters.h"
#include "base/text/Numbers.h"
#include "base/text/Split.h"

namespace Bi
{
namespace
{
struct FieldWriter
{
    StoredText operator()(int32_t value) const { return std::to_string(value); }
    StoredText operator()(float value) const { return NumberText(value); }
    StoredText operator()(const StoredText& value) const { return value; }
    StoredText operator()(bool value) const { return value ? "True" : "False"; }
    StoredText operator()(DateTime value) const { return std::to_string(value.Ticks()); }
    StoredText operator()(int64_t value) const { return std::to_string(value); }
};

// The argument of each operator is the caller's default value, whose type selects the conversion.
struct FieldReader
{
    // Empty if the field does not contain a text.
    StoredText Text;

    std::string_view Trimmed() const { return Text ? Trim(*Text) : ""; }

    StoredValue operator()(int32_t) const { return TryParseInt(Trimmed()).value_or(0); }
    StoredValue operator()(float) const { return float(JsonText::Real(Trimmed()).value_or(0)); }
    StoredValue operator()(const StoredText&) const { return Text; }
    StoredValue operator()(bool) const { return EqualIgnoringCase(Trimmed(), "true"); }
    StoredValue operator()(DateTime other) const { return Text ? DateTime::FromTicks(ParseInt64(Trimmed())) : other; }
    StoredValue operator()(int64_t other) const { return Text ? ParseInt64(Trimmed()) : other; }
};
}

void StorageDocument::SetValue(const std::string& key, const StoredValue& value)
{
    if (_provider.IsLoaded())
        Set(key, std::visit(FieldWriter(), value));
}

void StorageDocument::Set(const std::string& key, const StoredText& text)
{
    _provider.AddFieldChange(key, ToField(text));
}

StoredValue StorageDocument::GetValue(const std::string& key, const StoredValue& defaultValue)
{
    if (!Has(key))
        return defaultValue;
    return std::visit(FieldReader{FieldAs<std::string>(_provider.GetDocument()->GetData().At(key))}, defaultValue);
}

bool StorageDocument::Has(const std::string& key)
{
    const DocumentPtr document = _provider.IsLoaded() ? _provider.GetDocument() : nullptr;
    return document && document->GetData().Contains(key);
}
}
