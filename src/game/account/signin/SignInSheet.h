#pragma once

#include "engine/app/ForeignScreen.h"
#include "services/cloud/client/CloudAuth.h"

class Button;
class Container;
class InputField;
class Label;

// Asks for the name and pass phrase of an account, or makes a new one. It is a foreign screen, so it takes touches
// while the game's input is locked. It stays open on an error and can be cancelled at any moment.
class SignInSheet : public ForeignScreen
{
public:
    explicit SignInSheet(CloudAuth& auth) : _auth(auth) {}

    void Build(Node& root) override;
    void OnUpdate(float seconds) override;
    // Nothing when the player has cancelled.
    const std::optional<PickedAccount>& Account() const { return _account; }

private:
    void AddFields(Node& panel);
    void AddButtons(Node& panel);
    void TogglePhrase();
    Task<> Submit(bool isNew);
    void SetBusy(bool isBusy);
    // Shows the text with this key, or hides the error if it is null. The field that caused the error flashes.
    void ShowError(const char* key, InputField* field);

    CloudAuth& _auth;
    Ref<InputField> _name;
    Ref<InputField> _phrase;
    Ref<Button> _showPhrase;
    Ref<Button> _signIn;
    Ref<Button> _create;
    Ref<Label> _message;
    Ref<Label> _note;
    bool _isBusy = false;
    bool _isEnterPressed = false;
    std::optional<PickedAccount> _account;
};

class SheetAccountPicker : public Object, public IAccountPicker
{
public:
    SheetAccountPicker(CloudAuth& auth, Container& services) : _auth(auth), _services(services) {}
    Task<PickedAccount> Pick() override;

private:
    CloudAuth& _auth;
    Container& _services;
};
