#include "kit/widgets/forms/KeyboardStrip.h"

#include "engine/controls/ClickArea.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/controls/Field.h"

namespace
{
// The height with a single line of text.
constexpr float StripHeight = 192;
constexpr float MaxStripLines = 4;
}

KeyboardStrip& KeyboardStrip::Build(Node& parent)
{
    Node& node = AddColorRect(parent, Place::BottomRow(StripHeight), Colors::Paper).GetNode();
    node.SetName("Keyboard");
    // Over all dialogs, below the toasts.
    node.SetLayer(Layer::Reward, 100);
    node.Add<ClickArea>();
    AddColorRect(node, Place::TopRow(4), Colors::Divider);

    auto& strip = node.Add<KeyboardStrip>();
    strip._field = AddField(node, Place::Fill(40, 32, 176, 48), "");
    strip._field->GetNode().SetName("MessageField");
    strip._field->KeepFocusWithin(node);
    strip._field->OnTextChanged.Add(&strip, &KeyboardStrip::FitToText);
    strip._field->OnEndEdit.Add(&strip, &KeyboardStrip::OnEndEdit);

    Button& send = AddButton(
        node, Place::BottomRight({112, 112}, 40, 48), Coral, "",
        {.Name = "SendButton", .Picture = "glyphs/send", .PictureSize = 64});
    send.OnClick.Add(&strip, [](KeyboardStrip& self) { self._input->Finish(EditEnd::Enter); });
    node.SetActive(false);
    return strip;
}

void KeyboardStrip::Open(const KeyboardOptions& options)
{
    _status = KeyboardStatus::Visible;
    GetNode().SetActive(true);
    _field->SetLimit(options.Limit);
    _field->SetMultiline(options.IsMultiline);
    _field->SetSecret(options.IsSecure);
    _field->SetText(options.Text);
    _field->Find<FieldLook>()->SetHint(options.Placeholder);
    _field->Focus();
}

void KeyboardStrip::FitToText()
{
    const float width = _field->GetNode().FindInSubtree<Label>()->GetNode().Size().X;
    const TextBox box{{0, 0, width, INFINITY}, AlignX::Left, AlignY::Top, TextFit::EditedLines, true};
    const float line = Style::Counter.Size * Style::Counter.LineSpacing;
    const float height = TextLayout(*_fonts, _field->ShownText(), Style::Counter, box).Area.Height;
    GetNode().SetSizeDelta({0, StripHeight + std::clamp(height - line, 0.f, (MaxStripLines - 1) * line)});
}

void KeyboardStrip::OnEndEdit(EditEnd end)
{
    _status = end == EditEnd::Enter ? KeyboardStatus::Done : KeyboardStatus::Canceled;
    GetNode().SetActive(false);
}
