-- Every text about helpers fits, in each language and format.
require "way/hints"

local sizes = {en = "1080x1920", de = "1080x2520", ru = "1536x2048"}
for _, language in ipairs(long() and {"en", "de", "ru", "fr", "es", "it", "pt", "uk"} or {"en", "de", "ru"}) do
    local look = looker(language)
    local saved = {}
    for _, helper in ipairs{"SeaHorse", "Crab", "Jellyfish"} do
        saved["_IsGameElementTutorialShown_" .. helper .. "_" .. language] = 0
    end
    comeBack(60, {language = language, size = sizes[language], saved = saved})
    dismiss()
    playUpToTips()
    for number = 1, 3 do
        run(1)
        look("tip-" .. number)
        help(number)
    end
    dismiss()
    tap "Hint2Button"
    run(0.5)
    look "choose"
    for _, dialog in ipairs{"NoMoneyToCoins", "NoMoneyToRewarded", "RewardHintTutorial"} do
        dismiss()
        open(dialog .. "DialogController")
        run(1)
        look(dialog)
    end
end
