#include "kit/widgets/controls/Field.h"

#include "base/text/Letters.h"
#include "engine/tweens/Tweens.h"

void FieldLook::OnCreate()
{
    Find<InputField>()->OnTextChanged.Add(this, &FieldLook::Show);
    Find<InputField>()->OnFocusChanged.Add(this, [](FieldLook& self) { self.Show(); });
    Show();
}

void FieldLook::Show()
{
    const auto* field = Find<InputField>();
    const bool showsHint = field->Text().empty() && !field->HasFocus();
    _text->SetStyle(showsHint ? Style::Body : Style::Counter);
    _text->SetColor(showsHint ? Colors::TextHint : Colors::Ink);
    const bool hasLines = GetNode().Size().Y >= 160;
    _text->SetFit(showsHint ? TextFit::Label : hasLines ? TextFit::EditedLines : TextFit::EditedLine);
    _text->ShowCursor(field->HasFocus());
    if (showsHint)
        return SetText(*_text, _hint);
    std::string text = field->ShownText();
    if (!hasLines)
        std::replace(text.begin(), text.end(), '\n', ' ');
    SetText(*_text, text);
}

InputField& AddField(Node& parent, const Place& place, Phrase hint)
{
    Image& panel = AddImage(parent, place, "panels/field");
    Node& node = panel.GetNode();
    node.SetName("Field");
    auto& text = node.AddNode("Text", Place::Fill(36, 12, 36, 12)).Add<FieldText>(Colors::TextSelection);
    text.SetAlign(AlignX::Left);
    text.SetPlain(true);
    auto& field = node.Add<InputField>(text);
    node.Add<FieldLook>(text, std::move(hint));
    return field;
}

Sequence PlayErrorAnimation(Graphic& graphic)
{
    // Finish an earlier flash first, so that the original colour is back.
    const Node& node = graphic.GetNode();
    Tweens::Complete(node);
    Sequence flash;
    flash.Append(Tween::Color(graphic, Colors::Refused, 0.3f)).Append(Tween::Color(graphic, graphic.GetColor(), 0.1f));
    return flash.SetTag(node);
}

Sequence PlayErrorAnimation(InputField& field)
{
    return PlayErrorAnimation(*field.Find<Image>());
}
