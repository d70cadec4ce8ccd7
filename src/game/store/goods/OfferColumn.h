#pragma once

#include "engine/drawing/text/Label.h"
#include "kit/look/Colors.h"

class BaseDialogController;
class GoodsTilesView;
class Image;
class StickerView;

// Adds a column for the contents of a dialog. Hidden parts leave no gap, and the panel is as high as the others need.
Node& AddOfferColumn(BaseDialogController& dialog);

// The large picture of an offer in a glow, with its sticker.
struct OfferPicture
{
    Image& Picture;
    StickerView& Sticker;
};

OfferPicture AddOfferPicture(Node& column, std::string picture);

// The row of tiles that shows what an offer brings.
GoodsTilesView& AddOfferGoods(Node& column);

// Texts of one or more lines in such a column; SetTextOrHide fills them.
Label& AddOfferName(Node& column);
Label& AddOfferDescription(Node& column);
void SetTextOrHide(Label& label, std::string text);

// How wide the parts of a column may be.
constexpr float OfferColumnWidth = 840;
