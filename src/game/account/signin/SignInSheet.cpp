#include "game/account/signin/SignInSheet.h"

#include "base/tasks/WhenEnded.h"
#include "base/text/Split.h"
#include "cloud/CloudNames.h"
#include "engine/app/ForeignScreens.h"
#include "game/account/CloudFailures.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/widgets/controls/Field.h"

namespace
{
constexpr float SheetMargin = 64;
constexpr float SheetFieldHeight = 112;

const char* SheetErrorKey(CloudErrorCode code)
{
    switch (code)
    {
    case CloudErrorCode::WrongPhrase:
        return "SignIn.Error.WrongPhrase";
    case CloudErrorCode::NameTaken:
        return "SignIn.Error.NameTaken";
    case CloudErrorCode::TooMany:
        return "SignIn.Error.TooMany";
    default:
        return "Dialog.NoConnection.Message";
    }
}

Button& AddSheetButton(Node& panel, const char* name, const Place& place, ButtonKind kind, const char* key)
{
    return AddButton(panel, place, kind, key, {.Name = name});
}
}

void SignInSheet::Build(Node& root)
{
    Node& sheet = root.AddNode("SignInSheet");
    AddColorRect(sheet, Place::Fill(), Colors::Dim);
    Node& panel = AddDialogPanel(sheet, {.Height = 1240, .Title = "SignIn.Title", .HasClose = false}).GetNode();
    AddFields(panel);

    // An error replaces the note until the player types again.
    const Place below = Place::TopRow(136, 496, SheetMargin, SheetMargin);
    _note = AddParagraph(panel, below, "SignIn.Note", Colors::InkSoft);
    _message = AddParagraph(panel, below, "", Colors::TextCoral);
    _message->GetNode().SetName("Message");
    AddParagraph(
        panel, Place::TopRow(104, 632, SheetMargin, SheetMargin), "Firestore.SyncDialog.Text2", Colors::InkSoft)
        .SetStyle(Style::SecondLine);
    ShowError(nullptr, nullptr);
    AddButtons(panel);
}

void SignInSheet::AddFields(Node& panel)
{
    constexpr float showWidth = 272;
    _name = AddField(panel, Place::TopRow(SheetFieldHeight, 224, SheetMargin, SheetMargin), "SignIn.Name");
    _name->GetNode().SetName("NameField");
    _name->SetLimit(32);
    _phrase = AddField(
        panel, Place::TopRow(SheetFieldHeight, 360, SheetMargin, SheetMargin + showWidth + 16), "SignIn.Phrase");
    _phrase->GetNode().SetName("PhraseField");
    _phrase->SetLimit(128);
    _phrase->SetSecret(true);
    _name->SetNext(*_phrase);
    _phrase->SetNext(*_name);

    _showPhrase = AddButton(
        panel, Place::TopRight({showWidth, SheetFieldHeight - 8}, SheetMargin, 364), Paper, "SignIn.Show",
        {.Name = "ShowPhrase", .Text = Style::SmallButton});
    _showPhrase->OnClick.Add(this, &SignInSheet::TogglePhrase);
    _phrase->KeepFocusWithin(_showPhrase->GetNode());

    for (InputField* field : {_name.Get(), _phrase.Get()})
    {
        field->AllowAnyLetter();
        field->OnTextChanged.Add(this, [](SignInSheet& self) { self.ShowError(nullptr, nullptr); });
    }
    _name->OnEndEdit.Add(
        this, [](SignInSheet& self, EditEnd end) { end == EditEnd::Enter ? self._phrase->Focus() : void(); });
    _phrase->OnEndEdit.Add(this, [](SignInSheet& self, EditEnd end) { self._isEnterPressed = end == EditEnd::Enter; });
}

void SignInSheet::AddButtons(Node& panel)
{
    constexpr float width = 620;
    _signIn = AddSheetButton(panel, "SignInButton", Place::Bottom({width, 136}, 336), Coral, "SignIn.Enter");
    _signIn->OnClick.Add(this, [](SignInSheet& self) { self.Submit(false); });
    _create = AddSheetButton(panel, "CreateAccountButton", Place::Bottom({width, 112}, 200), Ocean, "SignIn.Create");
    _create->OnClick.Add(this, [](SignInSheet& self) { self.Submit(true); });
    AddSheetButton(panel, "CancelButton", Place::Bottom({width, 112}, 64), Paper, "SignIn.Cancel")
        .OnClick.Add(this, &SignInSheet::Close);
}

// Key events arrive between two frames, where a wait would belong to the paused game. So Enter is handled here.
void SignInSheet::OnUpdate(float)
{
    if (std::exchange(_isEnterPressed, false))
        Submit(false);
}

void SignInSheet::TogglePhrase()
{
    _phrase->SetSecret(!_phrase->IsSecret());
    SetButtonKind(*_showPhrase, _phrase->IsSecret() ? Paper : Ocean);
}

Task<> SignInSheet::Submit(bool isNew)
{
    if (_isBusy || IsClosed())
        co_return;
    if (!IsValidAccountName(Trim(_name->Text())))
        co_return ShowError("SignIn.Error.BadName", _name.Get());
    if (!IsValidPassPhrase(_phrase->Text()))
        co_return ShowError("SignIn.Error.ShortPhrase", _phrase.Get());
    ShowError(nullptr, nullptr);
    SetBusy(true);

    const Task<PickedAccount> request = _auth.OpenAccount(_name->Text(), _phrase->Text(), isNew);
    // The sheet may be gone when it fails.
    co_await WhenEnded(request);
    if (IsClosed() || !_message)
        co_return;
    SetBusy(false);
    try
    {
        _account = request.Result();
        Close();
    }
    catch (const CloudError& error)
    {
        LogCloudFailure(std::current_exception());
        const bool isName = error.Code == CloudErrorCode::NameTaken;
        const bool isPhrase = error.Code == CloudErrorCode::WrongPhrase;
        ShowError(SheetErrorKey(error.Code), isName ? _name.Get() : isPhrase ? _phrase.Get() : nullptr);
    }
}

void SignInSheet::SetBusy(bool isBusy)
{
    _isBusy = isBusy;
    _signIn->SetInteractable(!isBusy);
    _create->SetInteractable(!isBusy);
}

void SignInSheet::ShowError(const char* key, InputField* field)
{
    _message->GetNode().SetActive(key != nullptr);
    _note->GetNode().SetActive(key == nullptr);
    if (key)
        SetText(*_message, key);
    if (field)
        PlayErrorAnimation(*field);
}

Task<PickedAccount> SheetAccountPicker::Pick()
{
    const auto sheet = std::make_shared<SignInSheet>(_auth);
    co_await _services.Get<ForeignScreens>().RunForeignScreen(sheet);
    if (!sheet->Account())
        throw SignInCancelled();
    co_return *sheet->Account();
}
