-- The questions about privacy and for a rating, on three kinds of screens.
require "way/player"
require "way/veteran"

local function see(name, language)
    if long() or language == "de" then picture(name .. "-" .. language .. ".png") end
    check(#faults() == 0, name .. " in " .. language .. ": " .. table.concat(faults(), " | "))
end

local all = {table.unpack(screens)}
for _, language in ipairs{"es", "fr", "it", "pt", "uk"} do table.insert(all, {language = language, size = "540x960"}) end

for number, screen in ipairs(all) do
    local language = screen.language
    start{language = language, size = screen.size, settings = {ForceCountries = {"US"}}}
    runUntil(function() return visible "SubmitButton" end, 2)
    run(0.5)
    see("terms", language)

    start{language = language, size = screen.size, consent = "hand"}
    runUntil(function() return visible "ConsentForm" end, 2)
    run(0.5)
    see("form", language)
    dismiss()

    if number <= #screens or long() then
        comeBack(3, {language = language, size = screen.size})
        dismiss()
        for _, dialog in ipairs{"RateAppDialogControllerV2", "RateAppDialogController"} do
            open(dialog)
            run(1)
            if visible "Stars" then tap "Star4" end
            run(0.5)
            see(dialog, language)
            tap "LaterButton"
            run(1)
        end
    end
end
