using EngineMessages;
using ExternalDataPacketProto;
using Google.FlatBuffers;
using Google.Protobuf.Reflection;
using Srv;

namespace Schema.Tests;

/// <summary>Stored files and the match engine rely on these names; a renamed or lost one must not pass unseen.</summary>
public class SchemaNamesTests
{
    public static TheoryData<FileDescriptor, string> Messages => new()
    {
        {
            MessageReflection.Descriptor,
            """
            ListInt SyncData ClubPlayerDatabase ClubTeamDatabase FakePlayer LocalSave AllSettings clientValue LoadConfig MatchData CupData
            UserTeamData UserLeagueArchives ListUserLeagueArchives TeamDataArchives WorldCupData LeagueData FriendlyData ClubPlayerData
            FormationData ClubTeamData PlayerProtoData PlayerDetailData PlayerExp PlayerProtoReducedData ExternalDataSetting IntStrMap
            CompetitionsHonorData CompetitionsHonorDataList FixtureList FixtureData SeasonData SeasonEnd TransferArchive ScoutArchive
            MasterLeagueLogEvent IntPairs IntPairsList FinancialArchive InGamePlayerSnapshot ClientMatchSnapshot GoalInfoSnapshot StaticArchive
            """
        },
        {
            GameReflection.Descriptor,
            """
            InputEvent InputOverlay InputData RestartBallTaker MatchConfig MatchProgress MatchTimestamp TeamData PlayerData CineAnimData
            MatchPhaseChanged MatchRuning MatchBackup GameOver MatchScoreChanged MatchPenaltiesChanged HVFps HvInput HvGameOver FormationInfo
            TacticsInfo SwtichPlayer ChangePlayerProp FloatValues IntValues String StringMap StringMapList HvTestShotParams GoalInfo
            MatchStatistics FoulEvent BallOverSideEvent PlayerAnimInfo AnimationList AnimationParam SelectAnimByFilter AngleFilterRange
            AnimationDummy AnimationDummys HvPreviewFormation PrepareSetPieceEvent StartSetPieceEvent PushFatigue AllFatigues CineBallTouch
            CollisoinShape TrainingTool
            """
        },
        { ExternalDataPacketReflection.Descriptor, "ExternalDataPacket colorData" },
    };

    [Theory]
    [MemberData(nameof(Messages))]
    public void Every_message_exists(FileDescriptor file, string names) =>
        Assert.Equal(Split(names), file.MessageTypes.Select(m => m.Name));

    [Theory]
    [InlineData("EngineMessages", "CompactFrameDetail DebugInfo ExtraFrameData FrameDetail KeyValuePair PhysicsObject ShootHighlightArchiveData")]
    [InlineData("HVLevel", """
        Area CineAnimData CineBallTouchData CineData CinePlayerData CineSfxData CollisoinShape DribbleToEntry FormationEntry LevelData
        LevelPlayerData PassToEntry PropertyStruct RunToEntry TrainingTool Vector2 Vector3
        """)]
    public void Every_table_exists(string space, string names)
    {
        var tables = typeof(FrameDetail).Assembly.GetTypes().Where(t => t.Namespace == space && t.IsAssignableTo(typeof(IFlatbufferObject)));
        Assert.Equal(Split(names), tables.Select(t => t.Name).Order(StringComparer.Ordinal));
    }

    [Fact]
    public void Every_opcode_exists() => Assert.Equal(128, Enum.GetValues<OpCode>().Length);

    private static string[] Split(string names) => names.Split((char[])[' ', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries);
}
