-- Every screen of the dive has room for its texts; each language has a dive of its own; odd saves do no harm.
require "way/dive"

local cases = {{"en", "1080x1920"}, {"de", "1080x2520"}, {"ru", "1536x2048"}}
if long() then
    for _, code in ipairs{"fr", "es", "pt", "it", "uk"} do cases[#cases + 1] = {code, "1080x1920"} end
end

for _, case in ipairs(cases) do
    local code = case[1]
    local see = looker(code)
    comeBack(21, {language = code, size = case[2], saved = {
        ["_DepthsSecrets_LevelId" .. code] = 7,
        ["_DepthSecrets_CurrentElement" .. code] = '{"Id":4000,"ElementType":"DepthPoint"}',
        ["_IsGameElementTutorialShown_DepthSecrets_" .. code] = 0,
    }})
    dismiss()
    -- One tab is introduced with each visit of the cove.
    play()
    dismiss()
    back()
    run(2)
    check(visible "DepthSecretsNewGameModeDialogController")
    see "dive-introduction"
    dismiss()
    toMap()
    see "dive-map"
    startDiveLevel()
    solveCrossword()
    run(1.5)
    see "dive-final"
    backToMap "MapButton"
    open "DepthSecretsRestoreEnergyDialogController"
    run(1)
    see "dive-energy"
    dismiss()
end

local code = cases[#cases][1]
language "en"
run(3)
check(diveLevel() == 1)
language(code)
run(4)
check(diveLevel() == 9 and visible "DiveLevel9")
resize "1080x1920"
run(0.5)
fumble(60, 1)
