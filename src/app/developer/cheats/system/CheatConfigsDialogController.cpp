#include "app/developer/cheats/system/CheatConfigsDialogController.h"

#include "app/developer/cheats/CheatDialogController.h"
#include "base/errors/Errors.h"
#include "base/json/Json.h"
#include "base/text/Format.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/look/DocumentText.h"
#include "kit/widgets/controls/Slider.h"
#include "kit/widgets/panels/LongText.h"

namespace
{
void WriteIndented(const Json& value, const std::string& indent, std::string& text)
{
    const bool isObject = value.IsObject();
    const size_t count = isObject ? value.Members().size() : value.IsArray() ? value.Items().size() : 0;
    if (count == 0)
    {
        text += value.Write();
        return;
    }
    text += isObject ? "{" : "[";
    for (size_t i = 0; i < count; ++i)
    {
        text += (i == 0 ? "\n  " : ",\n  ") + indent;
        if (isObject)
            text += Json(value.Members()[i].Name).Write() + ": ";
        WriteIndented(isObject ? value.Members()[i].Value : value.Items()[i], indent + "  ", text);
    }
    text += "\n" + indent + (isObject ? "}" : "]");
}
}

CheatConfigsDialogController& CheatConfigsDialogController::Build(Node& parent)
{
    auto& dialog =
        AddDialog<CheatConfigsDialogController>(parent, {.Title = "Document", .ClosesOnBackgroundClick = false});
    FillScreen(dialog);
    Node& panel = dialog.Panel();
    dialog._name =
        AddLabel(panel, Place::TopRow(80, DialogHeadHeight + 8, 40, 40), Style::RowLabel, "", Colors::TextBlue);
    dialog._name->GetNode().SetName("Name");
    dialog._text = AddLongText(panel, Place::Fill(40, DialogHeadHeight + 96, 40, 168), Style::TileText);
    dialog._fontSize = AddSlider(panel, Place::BottomRow(72, 64, 64, 176));
    dialog._fontSizeValue = AddLabel(panel, Place::BottomRight({112, 72}, 48, 64), Style::Counter);
    dialog._fontSizeValue->GetNode().SetName("FontSize");
    return dialog;
}

void CheatConfigsDialogController::OnInitialize()
{
    _fontSize->SetRange(DocumentText::MinFontSize, DocumentText::MaxFontSize);
    _fontSize->OnValueChanged.Add(this, &CheatConfigsDialogController::SetFontSize);
    _fontSize->SetValue(DocumentText::BaseFontSize);
    BaseDialogController::OnInitialize();
}

void CheatConfigsDialogController::Setup(const std::string& configName, const std::string& text)
{
    SetText(*_name, configName);
    _text->SetText(FormatJson(text));
    _text->ScrollToStart();
}

std::string CheatConfigsDialogController::FormatJson(const std::string& text)
{
    try
    {
        std::string indented;
        WriteIndented(Json::Parse(text), "", indented);
        return indented;
    }
    catch (const FormatError&)
    {
        return text;
    }
}

void CheatConfigsDialogController::SetFontSize(float size)
{
    // Only whole sizes, because the drawn words are cached for each size.
    TextStyle style = Style::TileText;
    style.Size = std::round(size);
    style.LineSpacing = Style::Body.LineSpacing;
    _text->SetStyle(style);
    SetText(*_fontSizeValue, Format("{0:F0}", size));
}
