#include "services/store/PurchaseSheet.h"

#include "engine/controls/Button.h"
#include "engine/drawing/shapes/ColorRect.h"
#include "engine/drawing/text/Label.h"

namespace
{
constexpr Color SheetShade = Color::Hex(0x000000, 0.6f);
constexpr Color SheetGround = Color::Hex(0xF4F4F4);
constexpr Color SheetInk = Color::Hex(0x202124);
constexpr Color SheetQuietInk = Color::Hex(0x5F6368);
constexpr Color SheetQuietButton = Color::Hex(0xDCDDE0);

constexpr TextStyle SheetHeading{FontWeight::ExtraBold, 56};
constexpr TextStyle SheetText{FontWeight::Bold, 42};

Label& AddSheetLabel(Node& parent, const char* name, const Place& place, std::string text, TextStyle style, Color color)
{
    return parent.AddNode(name, place).Add<Label>(std::move(text), style, color);
}
}

void PurchaseSheet::Build(Node& root)
{
    root.AddNode("Shade").Add<ColorRect>(SheetShade);
    Node& sheet = root.AddNode("PurchaseSheet", Place::Bottom({1080, 1000}));
    sheet.Add<ColorRect>(SheetGround);
    AddSheetLabel(
        sheet, "Note", Place::TopRow(60, 56, 64, 64), "Test purchase. Nothing is charged.", SheetText, SheetQuietInk)
        .SetAlign(AlignX::Left);
    AddSheetLabel(sheet, "Product", Place::TopRow(80, 160, 64, 320), _product, SheetHeading, SheetInk)
        .SetAlign(AlignX::Left);
    AddSheetLabel(sheet, "Price", Place::TopRight({240, 80}, 64, 160), _price, SheetHeading, SheetInk)
        .SetAlign(AlignX::Right);
    AddChoice(sheet, "PayButton", "Pay", Choice::Pay);
    AddChoice(sheet, "CancelButton", "Cancel", Choice::Cancel);
    AddChoice(sheet, "DeclineButton", "Decline", Choice::Decline);
    AddChoice(sheet, "PayLaterButton", "Pay later", Choice::PayLater);
}

// The buttons stand below one another in the order of the choices.
void PurchaseSheet::AddChoice(Node& sheet, const char* name, const char* text, Choice choice)
{
    const bool isMain = choice == Choice::Pay;
    Node& button = sheet.AddNode(name, Place::TopRow(136, 304 + 160 * float(choice), 64, 64));
    button.Add<ColorRect>(isMain ? SheetInk : SheetQuietButton);
    button.Add<Button>().OnClick.Add(this, [choice](PurchaseSheet& self) { self.Choose(choice); });
    AddSheetLabel(button, "Text", Place::Fill(), text, SheetText, isMain ? SheetGround : SheetInk);
}

void PurchaseSheet::Choose(Choice choice)
{
    if (IsClosed())
        return;
    _answer = choice;
    if (choice == Choice::Pay || choice == Choice::PayLater)
        _onPaid();
    Close();
}
