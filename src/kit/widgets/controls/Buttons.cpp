#include "kit/widgets/controls/Buttons.h"

#include "kit/sound/ControlSound.h"

#include <algorithm>
#include <array>

namespace
{
constexpr std::array KindNames{"coral", "ocean", "kelp", "violet", "paper"};

ButtonLook::Panels PanelsFor(ButtonKind kind, float height)
{
    const std::string size = height >= 128 ? "-large" : height < 96 ? "-small" : "";
    const std::string up = std::string("panels/button-") + KindNames.at(size_t(kind)) + size;
    return {up, up + "-down", "panels/button-grey" + size, height < 96 ? 6.f : 8.f};
}

Color TextOn(ButtonKind kind)
{
    return kind == Coral || kind == Paper ? Colors::Ink : Colors::White;
}

AudioName SoundOf(ButtonKind kind)
{
    return kind == Coral ? AudioName::ButtonPlay : kind == Kelp ? AudioName::ButtonTake : AudioName::ButtonCommon;
}

AudioName SoundOf(std::string_view picture)
{
    return picture == "glyphs/close"  ? AudioName::ButtonClose
           : picture == "glyphs/back" ? AudioName::ButtonBack
                                      : AudioName::ButtonCommon;
}

bool IsGlyph(std::string_view picture)
{
    return picture.starts_with("glyphs/");
}

// Adds a button without its caption.
Button& AddFrame(
    Node& parent, std::string name, const Place& place, const ButtonLook::Panels& panels, float margin, AudioName sound)
{
    Node& node = parent.AddNode(std::move(name), place);
    node.Add<Image>(panels.Up);
    auto& button = node.Add<Button>();
    node.Add<ButtonAudioController>(sound);
    Node& face = node.AddNode("Face", Place::Fill(margin, 0, margin, panels.Lip));
    node.Add<ButtonLook>(panels, face);
    return button;
}

Button& AddPictureButton(
    Node& parent, const Place& place, std::string picture, const ButtonLook::Panels& panels, float size, Color color)
{
    Button& button = AddFrame(parent, picture, place, panels, 0, SoundOf(picture));
    Node& face = *button.GetNode().FindNode("Face");
    Image& image = AddImage(face, Place::Center({size, size}), std::move(picture), color);
    face.Add<Caption>(&image, nullptr, 0.f);
    return button;
}
}

Button& AddButton(Node& parent, const Place& place, ButtonKind kind, Phrase phrase, const ButtonOptions& options)
{
    const float height = place.SizeDelta.Y;
    const TextStyle style = options.Text.value_or(Style::ButtonText(height));
    const float pictureSize = options.PictureSize.value_or(style.Size * (IsGlyph(options.Picture) ? 0.87f : 1.5f));
    // A long text keeps clear of the round corners.
    const float margin = std::max(14.f, std::min(place.SizeDelta.X * 0.08f, height * 0.25f));
    const std::string& name = options.Name.empty() ? phrase.Text() : options.Name;
    Button& button =
        AddFrame(parent, name, place, PanelsFor(kind, height), margin, options.Sound.value_or(SoundOf(kind)));
    Node& face = *button.GetNode().FindNode("Face");
    const Color ink = IsGlyph(options.Picture) ? TextOn(kind) : Colors::White;
    Image& image = AddImage(face, Place::Center({pictureSize, pictureSize}), options.Picture, ink);
    image.GetNode().SetName("Picture");
    Label& label = AddLabel(face, Place::Fill(), style, std::move(phrase), TextOn(kind));
    face.Add<Caption>(&image, &label, std::clamp(style.Size / 3, 16.f, 24.f));
    return button;
}

void SetButtonKind(Button& button, ButtonKind kind)
{
    Node& node = button.GetNode();
    node.Find<ButtonLook>()->SetPanels(PanelsFor(kind, node.Size().Y));
    const auto* caption = node.FindNode("Face")->Find<Caption>();
    caption->Text()->SetColor(TextOn(kind));
    if (IsGlyph(caption->Picture()->PictureName()))
        caption->Picture()->SetColor(TextOn(kind));
}

Button& AddIconButton(Node& parent, const Place& place, std::string glyph, Color color, float glyphSize)
{
    const float scale = place.SizeDelta.Y / 112;
    const ButtonLook::Panels panels{"panels/icon-button", "panels/icon-button-down", "", 6 * scale};
    Button& button = AddPictureButton(parent, place, std::move(glyph), panels, glyphSize * scale, color);
    button.GetNode().Find<Image>()->SetCornerScale(scale);
    return button;
}

Button& AddBackButton(Node& parent, std::string name)
{
    Button& button = AddIconButton(parent, Place::TopLeft({112, 112}, 40, 64), "glyphs/back");
    button.GetNode().SetName(std::move(name));
    return button;
}

Button& AddRoundButton(Node& parent, const Place& place, std::string picture, Color color)
{
    const float size = place.SizeDelta.Y;
    const ButtonLook::Panels panels{
        "panels/round-button", "panels/round-button-down", "panels/round-button-off", size / 15};
    const float pictureSize = size * (IsGlyph(picture) ? 0.5f : 0.7f);
    return AddPictureButton(parent, place, std::move(picture), panels, pictureSize, color);
}
