-- Profile, portraits and the questions of the settings: every text fits, in all languages and three formats.
require "way/profile"

local formats = {table.unpack(screens)}
for _, language in ipairs{"fr", "es", "pt", "it", "uk"} do formats[#formats + 1] = {language = language} end
local deleteWords = {en = "delete", de = "löschen", ru = "удалить", fr = "supprimer", es = "eliminar", pt = "apagar",
    it = "elimina", uk = "видалити"}

for _, format in ipairs(formats) do
    local language = format.language
    local look = looker(language)
    withPortrait{language = language, size = format.size, saved = {
        ["_ProgressWordsFound_" .. language] = 123412, _ProgressRatingScore = 2318}}
    openProfile()
    look "profile"
    fill("NameField", "Ida")
    tap "Gender"
    run(0.5)
    look "gender"
    tap "Player.Profile.Gender.Other"
    fill("NameField", "Marlow")
    run(3)
    openPortraits()
    tap "Avatar10"
    run(0.6)
    look "portraits"
    tapSoon "SaveButton"
    run(0.6)
    closeDialog()

    tap "SettingsButton"
    run(0.7)
    look "settings"
    tap "Dialog.Settings.Exit"
    run(0.7)
    look "leave"
    closeDialog()

    tap "SettingsButton"
    tapSoon "Dialog.Settings.DeleteAccount"
    run(1)
    look "delete"
    fill("WordField", deleteWords[language])
    check(visible "Dialog.DeleteAccount.Warning", language)
    look "delete-armed"
    open "DeleteAccountSuccessDialogController"
    run(0.7)
    look "deleted"
end
