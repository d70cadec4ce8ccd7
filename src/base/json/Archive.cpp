#include "base/json/Archive.h"

#include "base/errors/Errors.h"
#include "base/json/JsonText.h"
#include "base/text/Letters.h"

#include <algorithm>

// The path from the document down to the current value.
struct Archive::Place
{
    const Place* Outer;
    std::string_view Name;
    size_t Index;
    bool IsItem;
};

// The object that a record reads from, and which of its members the record has asked for.
struct Archive::Members
{
    const std::vector<JsonMember>& List;
    size_t Next = 0;
    std::vector<bool> Asked;
};

void RefuseIf(bool isFaulty, std::string_view fault)
{
    if (isFaulty)
        throw FormatError(std::string(fault));
}

Archive::Archive(const Json& document, JsonForm form) : _isReading(true), _form(form), _node(&document) {}
Archive::Archive(JsonForm form) : _isReading(false), _form(form) {}

void Archive::FailExpecting(std::string_view expected) const
{
    throw FormatError(Path() + JsonText::Describe(*_node) + " is not " + std::string(expected));
}

std::string Archive::Path() const
{
    std::string path;
    for (const Place* place = _place; place; place = place->Outer)
        path = (place->IsItem ? std::to_string(place->Index) : std::string(place->Name)) + "/" + path;
    return path;
}

void Archive::WriteComma()
{
    if (!_out.empty() && _out.back() != '{' && _out.back() != '[')
        _out += ',';
}

void Archive::Field(std::string_view name, void* value, Transfer transfer)
{
    if (_isReading)
    {
        if (const Json* member = FindMember(name))
            ReadAt(*member, name, 0, value, transfer);
        return;
    }
    WriteComma();
    JsonText::AppendText(_out, name);
    _out += ':';
    transfer(*this, value);
}

void Archive::ReadAt(const Json& node, std::string_view name, size_t index, void* value, Transfer transfer)
{
    const Json* outerNode = _node;
    const Place place{_place, name, index, !name.data()};
    _node = &node;
    _place = &place;
    transfer(*this, value);
    _place = place.Outer;
    _node = outerNode;
}

// Members are usually in the order of the fields, so the search continues after the member found last.
const Json* Archive::FindMember(std::string_view name)
{
    const std::vector<JsonMember>& list = _members->List;
    const auto take = [&](size_t index)
    {
        _members->Next = index + 1;
        if (_collectsUnknown)
            _members->Asked[index] = true;
        return &list[index].Value;
    };
    for (size_t i = _members->Next; i < list.size(); ++i)
        if (list[i].Name == name)
            return take(i);
    for (size_t i = 0; i < std::min(_members->Next, list.size()); ++i)
        if (list[i].Name == name)
            return take(i);
    if (_form == JsonForm::Full)
        for (size_t i = 0; i < list.size(); ++i)
            if (EqualIgnoringCase(list[i].Name, name))
                return take(i);
    return nullptr;
}

void Archive::Record(void* record, Transfer fields, void (*check)(const void* record))
{
    if (!_isReading)
    {
        _out += '{';
        fields(*this, record);
        _out += '}';
        return;
    }
    if (_node->IsNull())
        return;
    if (!_node->IsObject())
        FailExpecting("an object");

    Members members{_node->Members()};
    if (_collectsUnknown)
        members.Asked.resize(members.List.size());
    Members* outer = std::exchange(_members, &members);
    fields(*this, record);
    _members = outer;
    for (size_t i = 0; i < members.Asked.size(); ++i)
        if (!members.Asked[i])
            _unknown.push_back(Path() + members.List[i].Name);
    if (!_runsChecks || !check)
        return;
    try
    {
        check(record);
    }
    catch (const std::exception& fault)
    {
        std::string place = Path();
        if (!place.empty())
            place.back() = ':';
        throw FormatError(place + (place.empty() ? "" : " ") + fault.what());
    }
}

void Archive::Value(bool& value)
{
    if (!_isReading)
        _out += value ? "true" : "false";
    else if (_node->IsBool())
        value = _node->AsBool();
    else
        FailExpecting("true or false");
}

int64_t Archive::WholeNumber(int64_t smallest, int64_t largest) const
{
    if (!_node->IsNumber())
        FailExpecting("a number");
    const std::optional<int64_t> value = JsonText::WholeNumber(_node->NumberText());
    if (!value)
        FailExpecting("a whole number");
    if (*value < smallest || *value > largest)
        FailExpecting("between " + std::to_string(smallest) + " and " + std::to_string(largest));
    return *value;
}

void Archive::Value(int32_t& value)
{
    if (_isReading)
        value = int32_t(WholeNumber(INT32_MIN, INT32_MAX));
    else
        JsonText::AppendNumber(_out, int64_t(value));
}

void Archive::Value(uint32_t& value)
{
    if (_isReading)
        value = uint32_t(WholeNumber(0, UINT32_MAX));
    else
        JsonText::AppendNumber(_out, int64_t(value));
}

void Archive::Value(int64_t& value)
{
    if (_isReading)
        value = WholeNumber(INT64_MIN, INT64_MAX);
    else
        JsonText::AppendNumber(_out, value);
}

void Archive::Value(double& value)
{
    if (!_isReading)
        return JsonText::AppendNumber(_out, value);
    const std::optional<double> number = _node->IsNumber() ? JsonText::Real(_node->NumberText()) : std::nullopt;
    if (!number)
        FailExpecting("a number");
    value = *number;
}

void Archive::Value(float& value)
{
    if (!_isReading)
        return JsonText::AppendNumber(_out, value);
    double number = 0;
    Value(number);
    if (std::abs(number) > std::numeric_limits<float>::max())
        FailExpecting("a number of single precision");
    value = float(number);
}

void Archive::Value(std::string& value)
{
    if (!_isReading)
        JsonText::AppendText(_out, value);
    else if (_node->IsText())
        value = _node->AsText();
    else if (_node->IsNull())
        value.clear();
    else
        FailExpecting("a text");
}

void Archive::Value(Json& value)
{
    if (_isReading)
        value = *_node;
    else
        _out += value.Write();
}

void Archive::Enumerator(int& value, const EnumNames& names)
{
    if (!_isReading)
        return JsonText::AppendNumber(_out, int64_t(value));
    if (_node->IsNumber())
        return Value(value);
    const std::optional<int> found = _node->IsText() ? names.Find(_node->AsText()) : std::nullopt;
    if (!found)
        FailExpecting("a " + names.TypeAndNames());
    value = *found;
}

size_t Archive::ListSize() const
{
    if (_node->IsNull())
        return 0;
    if (!_node->IsArray())
        FailExpecting("a list");
    return _node->Items().size();
}

void Archive::BeginList()
{
    _out += '[';
}

void Archive::Item(size_t index, void* value, Transfer transfer)
{
    if (_isReading)
        return ReadAt(_node->Items()[index], {}, index, value, transfer);
    if (index > 0)
        _out += ',';
    transfer(*this, value);
}

void Archive::EndList()
{
    _out += ']';
}

size_t Archive::MapSize() const
{
    if (_node->IsNull())
        return 0;
    if (!_node->IsObject())
        FailExpecting("an object");
    return _node->Members().size();
}

const std::string& Archive::MapKey(size_t index) const
{
    return _node->Members()[index].Name;
}

int Archive::EnumeratorKey(const std::string& text, const EnumNames& names) const
{
    if (const std::optional<int> value = names.Find(text))
        return *value;
    throw FormatError(Path() + "\"" + text + "\" is not a " + names.TypeAndNames());
}

int64_t Archive::NumberKey(const std::string& text, int64_t smallest, int64_t largest) const
{
    const std::optional<int64_t> value = JsonText::WholeNumber(text);
    if (!value || *value < smallest || *value > largest)
        throw FormatError(Path() + "\"" + text + "\" is not a whole number");
    return *value;
}

void Archive::BeginMap()
{
    if (_form == JsonForm::Plain)
        throw InvalidState("the plain form knows no maps inside a record");
    _out += '{';
}

void Archive::MapItem(size_t index, std::string_view key, void* value, Transfer transfer)
{
    if (_isReading)
        return ReadAt(_node->Members()[index].Value, key, index, value, transfer);
    if (index > 0)
        _out += ',';
    JsonText::AppendText(_out, key);
    _out += ':';
    transfer(*this, value);
}

void Archive::EndMap()
{
    _out += '}';
}
