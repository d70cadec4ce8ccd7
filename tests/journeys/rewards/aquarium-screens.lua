-- Every screen of the aquarium: all texts fit, in three languages and formats.
require "way/aquarium"

for _, format in ipairs(screensInAllLanguages()) do
    local look = looker(format.language)
    local first = "fish_clown;coral_fan;fish_surgeon;kelp;fish_angel;columns;fish_lagoon;amphorae;fish_sun;helmet;turtle;arch"
    comeBack(24, {language = format.language, size = format.size, saved = {
        AquariumState_Italy = first, _AquariumCurrentTargetId = protected(2)}})
    dismiss()
    shells(8)
    visitAquarium()
    look "filling"
    tap "ShowcaseButton"
    run(1)
    tap "LondonPreview"
    run(0.5)
    look "showcase"
    dismiss()
    tap "DecorateButton"
    run(1)
    look "shop"
    tap "Offer1/Price"
    decorate()
    run(1)
    look "no-shells"
    dismiss()

    shells(8)
    decorate()
    runUntil(function() return visible "RewardScreen/CollectButton" end)
    run(2)
    look "chest"
    runUntil(function()
        pcall(tap, "RewardScreen/CollectButton")
        return visible "AquariumComplete/ContinueButton"
    end)
    run(1)
    look "complete"
    dismiss()
    look "empty"
    open "AquariumEndDialogController"
    run(1)
    look "end"
    dismiss()
end
