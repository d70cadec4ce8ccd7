-- Who is asked for consent, how, and what the answer means for advertisements.
require "way/ads"

local returning = {_ApplicationOpensCount = 3, _ApplicationVersion = 52500000, _IsWelcomeGiftCollected = 1}
local function begin(options)
    options.saved = options.saved or returning
    options.date = "2026-03-02T10:00:00"
    start(options)
end

local function await(node) runUntil(function() return visible(node) end, 3) end

-- Waits until the start is over, without a further question, and checks the result.
local function endsAs(status, mediation)
    runUntil(function() return not visible "Splash" and not visible "ConsentForm" end, 4)
    runUntil(function() return property "applovin_set_consent" end, 10)
    check(property "gdpr_consent" == status, "the status is " .. property "gdpr_consent" .. ", not " .. status)
    check(property "applovin_set_consent" == mediation, "the mediation was told " .. property "applovin_set_consent")
end

local function openSettings()
    dismiss()
    tap "SettingsButton"
    run(1)
end

-- By default nobody is asked, and nothing leaves the machine.
begin{country = "DE", settings = {SupportAddress = "help@a.example"}}
endsAs("NotRequired", "yes")
check(#webRequests() == 0)
openSettings()
check(not visible "Dialog.Settings.Privacy")
tap "Dialog.Settings.Mail"
check(opened()[1]:find "^mailto:help@a%.example%?subject=")

begin{country = ""}
endsAs("Unknown", "yes")
begin{online = false, consent = "hand"}
endsAs("Error", "no_value_set")
begin{broken = "consent", consent = "hand"}
endsAs("Error", "no_value_set")
check(logged "Consent status update failed" == 1)
begin{consent = "given"}
endsAs("Obtained", "yes")

-- A player who has refused is also paid for a video.
beginWithVideo{consent = "refused"}
endsAs("Obtained", "no")
check(video "Store")
run(1.5)
counts(1, 1)

-- The game is killed while it asks, then the question is left with the back key, then refused.
begin{country = "DE", settings = {ConsentCountries = {"FR", "DE"}}}
await "ConsentForm"
kill()
restart()
await "ConsentForm"
back()
endsAs("Required", "yes")
restart()
await "ConsentForm"
tap "NoButton"
endsAs("Obtained", "no")
online(false)
restart()
endsAs("Error", "no")
online(true)

-- "Privacy" changes the answer. The back key keeps it, and leads back to the settings.
for _, case in ipairs{{back, "no"}, {function() tap "YesButton" end, "yes"}} do
    openSettings()
    tap "Dialog.Settings.Privacy"
    await "ConsentForm"
    case[1]()
    run(0.5)
    check(visible "SettingsDialogController" and reported "settings_cmp_click" == 1)
    check(property "gdpr_consent" == "Obtained")
    back()
    run(1)
    check(#dialogs() == 0)
    restart()
    endsAs("Obtained", case[2])
end

-- An answer expires. A date that cannot be read counts as none.
remote("ump_consent_cooldown_days", 3)
run(1)
kill()
save("_TimeConsentReject", "soon")
for _, date in ipairs{"2026-03-03T10:00:00", "2026-03-06T08:00:00", "2026-03-06T10:01:00"} do
    clock(date)
    restart()
    endsAs("Obtained", "yes")
    exceptions()
end
check(saved "_TimeConsentReject" == "0")
restart()
await "ConsentForm"
tap "YesButton"
endsAs("Obtained", "yes")

-- The country that was looked up overrides that of the system's locale, and the last good answer is kept. No answer
-- delays the start for long.
local where = "https://where.example/"
begin{settings = {LocationAddress = where, ConsentCountries = {"DE"}}}
serve(where, '{"country":"DE","region":"BY","more":1}')
await "ConsentForm"
local known = saved "_StateUserLocation"
check(known == '{"country":"DE","region":"BY"}', known)
for _, answer in ipairs{"<html>", 404, "null", "", '{"country":"","region":null}', '{"country":"US"}'} do
    kill()
    serve(where, answer)
    answerTime(answer == '{"country":"US"}' and 1.8 or 0.1)
    restart()
    runUntil(function() return visible "ConsentForm" end, 1.8)
    check(saved "_StateUserLocation" == known)
    exceptions()
end
tap "NoButton"
run(3)
check(saved "_StateUserLocation" == known)

-- The terms are shown once, instead of the form, and can only be left with the switch on.
local terms = "TermsAndConditionsDialogController"
begin{country = "DE", settings = {ForceCountries = {"DE"}, ConsentCountries = {"DE"},
    TermOfUseLink = "https://a.example/terms-of-service", PrivacyPolicyLink = "https://a.example/privacy-policy"}}
await(terms)
tap "TermsButton"
tap "PrivacyButton"
check(table.concat(opened(), " ") == "https://a.example/terms-of-service https://a.example/privacy-policy")
tap "Switch"
pcall(tap, "SubmitButton")
back()
run(2)
check(visible(terms))
tap "Switch"
tap "SubmitButton"
endsAs("Required", "yes")
check(reported "terms_use_accept" == 1 and reported "terms_use_click_url" == 2)
restart()
endsAs("Required", "yes")
