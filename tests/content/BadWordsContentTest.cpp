#include "kit/dialogs/DialogsFixture.h"

#include "base/files/WholeFile.h"
#include "base/json/Records.h"
#include "base/text/LetterKinds.h"
#include "base/text/Letters.h"
#include "base/text/Split.h"
#include "game/profile/filter/LocaleFilter.h"
#include "game/profile/TextValidator.h"
#include "kit/texts/languages/LocaleNames.h"
#include "SourceFolder.h"

#include <set>

namespace
{
using BadWordsContentTest = DialogsFixture;

constexpr const char* FirstNames =
    "James Mary John Patricia Robert Jennifer Michael Linda William Elizabeth David Barbara Richard Susan Joseph "
    "Jessica "
    "Thomas Sarah Charles Karen Christopher Nancy Matthew Cassandra Dick Fanny Peter Virginia Titus Cassidy "
    "Hans Ursula Jürgen Monika Wolfgang Petra Klaus Sabine Günther Renate Stefan Helga Uwe Brigitte Dieter Ingrid "
    "Horst "
    "Erika Manfred Gisela Lukas Leonie Finja Jörg Annegret "
    "Jean Marie Pierre Nathalie Michel Isabelle André Sylvie Philippe Françoise René Monique Louis Chloé Alain Hélène "
    "Jacques Céline Benoît Véronique Gaston Salomé Conrad Pénélope Anaïs "
    "Antonio María José Carmen Manuel Josefa Francisco Dolores Juan Pilar Javier Concepción Jesús Mercedes Íñigo Lucía "
    "Álvaro Rocío Sergio Inmaculada Consuelo Maricarmen Maricela Diego Begoña "
    "João Ana Gonçalo Conceição Luís Fátima Paulo Graça Pedro Inês Tiago Beatriz Rui Mariana Vasco Leonor Nuno Adriana "
    "Caetano Raquel Otávio Flávia Duarte Rita Sebastião "
    "Giuseppe Anna Giovanni Rosa Mario Angela Luigi Giovanna Francesco Teresa Vincenzo Giulia Salvatore Chiara Niccolò "
    "Concetta Ercole Francesca Lorenzo Ilaria Pasquale Assunta Fabrizio Alessia Cosimo "
    "Александр Елена Сергей Ольга Владимир Наталья Андрей Татьяна Алексей Ирина Дмитрий Светлана Николай Галина Глеб "
    "Людмила Пётр Любовь Фёдор Надежда Себастьян Эстебан Юрий Ксения Артём "
    "Олександр Оксана Сергій Тетяна Володимир Наталія Андрій Ірина Микола Ганна Василь Марія Тарас Соломія Богдан "
    "Дарина Євген Зоряна Гліб Леся Остап Уляна Ярослав Їжак Ґалаґан";
}

TEST_F(BadWordsContentTest, EveryEntryIsRefused)
{
    for (const std::string_view locale : LocaleNames)
    {
        const auto group =
            ReadRecord<BadWordLanguageGroupData>(Get<TextResources>().LoadText("BadWords/" + std::string(locale)));
        EXPECT_GE(group.Words.BadWordList.size(), 30u) << locale;
        for (const std::string& word : group.Words.BadWordList)
            EXPECT_TRUE(Get<TextValidator>().ContainsBadWords(word))
                << word << ": is " << locale << " among the Groups of BadWordFiltersBuilder.json?";
    }
}

TEST_F(BadWordsContentTest, NoEntryIsAWordOfTheGame)
{
    const auto content = SourceFolder() / "content";
    for (const std::string_view name : LocaleNames)
    {
        const std::string locale(name);
        const std::string words = "\n" + ReadWholeFile(content / "words/words" / (locale + ".txt")).value();
        const auto group = ReadRecord<BadWordLanguageGroupData>(Get<TextResources>().LoadText("BadWords/" + locale));
        for (const std::string& word : group.Words.BadWordList)
            EXPECT_EQ(words.find("\n" + word + "\n"), words.npos) << locale << ": " << word;
    }
}

TEST_F(BadWordsContentTest, NoWordOfALevelAndNoCommonNameIsRefused)
{
    const std::vector<std::string> names = Split(FirstNames, " ");
    std::set<std::string> words(names.begin(), names.end());
    const auto content = SourceFolder() / "content";
    for (const char* kind : {"levels", "daily", "crosswords"})
        for (const auto& file : std::filesystem::directory_iterator(content / "words" / kind))
        {
            std::string word;
            for (const char32_t letter : ToLetters(ReadWholeFile(file.path()).value()))
            {
                if (IsLetter(letter))
                    AppendLetter(word, letter);
                else
                    words.insert(std::exchange(word, {}));
            }
        }
    ASSERT_GT(words.size(), 10'000u);

    const TextValidator& validator = Get<TextValidator>();
    for (const std::string& word : words)
        EXPECT_FALSE(validator.ContainsBadWords(word)) << word;
}
